using System.Numerics;

namespace Engine;

/// <summary>The pose of one figure's joints. Clips set the wanted pose; the shown one cross-fades to it after a change of clips.</summary>
sealed class FigurePose
{
    record struct JointPose(Vector3 Move, Quaternion Turn, Vector3 Scale);

    static readonly JointPose rest = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    readonly Joint[] joints;
    readonly JointPose[] wanted, shown, previous;
    readonly Matrix4x4[] skin;
    // The progress of the cross-fade, from 0, the previous pose, to 1, the wanted one.
    float blend = 1;
    bool isSkinValid;

    public FigurePose(Joint[] joints)
    {
        this.joints = joints;
        wanted = [.. joints.Select(_ => rest)];
        shown = [.. wanted];
        previous = [.. wanted];
        skin = new Matrix4x4[joints.Length];
    }

    /// <summary>The skinning matrices: for each joint, from the figure at rest to the figure in this pose.</summary>
    public ReadOnlySpan<Matrix4x4> Skin
    {
        get
        {
            if (!isSkinValid)
                UpdateSkin();
            return skin;
        }
    }

    public void Set(int joint, TrackKind kind, Vector3 value)
    {
        isSkinValid = false;
        if (kind == TrackKind.Turn)
            wanted[joint].Turn = Angles.ToRotation(value);
        else if (kind == TrackKind.Scale)
            wanted[joint].Scale = value;
        else
            wanted[joint].Move = value;
    }

    /// <summary>Starts a cross-fade from the pose that is shown now to the one that is set next.</summary>
    public void BeginBlend()
    {
        shown.CopyTo(previous, 0);
        blend = 0;
        isSkinValid = false;
    }

    /// <summary>Advances the cross-fade by that fraction.</summary>
    public void Blend(float part)
    {
        if (blend >= 1)
            return;
        blend = Math.Min(1, blend + part);
        isSkinValid = false;
    }

    void UpdateSkin()
    {
        var part = Ease.InOutSine.At(blend);
        for (var i = 0; i < joints.Length; i++)
        {
            shown[i] = blend >= 1 ? wanted[i] : Between(previous[i], wanted[i], part);
            var own = Matrix4x4.CreateScale(shown[i].Scale) * Matrix4x4.CreateFromQuaternion(shown[i].Turn);
            own.Translation = joints[i].At + shown[i].Move - Vector3.TransformNormal(joints[i].At, own);
            skin[i] = i == 0 ? own : own * skin[joints[i].Parent];
        }
        isSkinValid = true;
    }

    static JointPose Between(in JointPose from, in JointPose to, float part) =>
        new(Vector3.Lerp(from.Move, to.Move, part), Quaternion.Slerp(from.Turn, to.Turn, part), Vector3.Lerp(from.Scale, to.Scale, part));
}
