using System.Numerics;
using MobrixBase.AssetLoad;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>Small things that several panels of a table do alike.</summary>
static class TableUi
{
    /// <summary>Stands for a line break in the game's and the server's texts.</summary>
    const string LineBreak = "!@";

    public static bool IsSoundOn => SoundFactory.GetInstance().GetEffectSoundOff();

    public static void Post(string message, object content = null) => InsideMsgUtil.SendInsideMsg(message, content);

    /// <summary>Null for an empty seat.</summary>
    public static CuePlayerNode Player(int localSeat) => CueTableItem.Instance.LocalPlayer<CuePlayerNode>(localSeat);

    public static string WithLineBreaks(string text) => text.Replace(LineBreak, "\n");

    public static void ShowPlayer(AG_PlayerNode player, HeadIcon head, Text name)
    {
        name.Rich = false;
        name.Text = CommonMethod.GetHideNickName(player.szNickName);
        head.SetHeadIconInfo(player.iUserID, player.iShowID, player.szShowUrl);
    }

    /// <summary>The loaded template itself, not a copy.</summary>
    public static SceneObject Template([ContentName("asset")] string name) => (SceneObject)AssetUtil.GetAsset(BLD_Define.SceneAssets, name);

    public static SoundClip Sound([ContentName("sound")] string name) => AssetUtil.GetAsset(BLD_Define.SceneAssets, name) as SoundClip;

    public static SkeletonData SkeletonAsset(string name) => AssetUtil.GetAsset(BLD_Define.SceneAssets, name) as SkeletonData;

    /// <summary>Names a panel, shows it as the parent's last child and gives it its script.</summary>
    public static T Attach<T>(SceneObject panel, string name, SceneObject parent) where T : Component, new()
    {
        panel.Name = name;
        TransformUtil.setChildParent(parent, panel, false);
        panel.MoveLast();
        return panel.GetOrAdd<T>();
    }

    /// <summary>Adds a sound source that is switched off. It plays each time it is switched on.</summary>
    public static AudioSource AddSoundSource(SceneObject owner)
    {
        var source = owner.Add<AudioSource>();
        source.Enabled = false;
        source.PlaysOnShow = true;
        return source;
    }

    /// <summary>Lets a bubble spring up.</summary>
    public static void Pop(SceneObject bubble)
    {
        Tween.Stop(bubble);
        bubble.LocalScale = new(0.7f);
        new Sequence(bubble)
            .Then(Tween.Scale(bubble, 1.1f, 0.15f))
            .Then(Tween.Scale(bubble, 0.95f, 0.12f))
            .Then(Tween.Scale(bubble, 1, 0.1f));
    }

    /// <summary>Gives an object's presses, drags and releases to these handlers.</summary>
    public static EventTrigger Listen(SceneObject control, Action<UiEventData> down, Action<UiEventData> drag, Action<UiEventData> up)
    {
        var trigger = control.GetOrAdd<EventTrigger>();
        trigger.Down.Add(down);
        trigger.Drag.Add(drag);
        trigger.Up.Add(up);
        return trigger;
    }

    /// <summary>How far the pointer has moved in the object's own units, which are pixels only at the design size.</summary>
    public static Vector2 MovementIn(this UiEventData pointer, SceneObject space)
    {
        space.ToLocal(pointer.Delta, out var moved);
        space.ToLocal(Vector2.Zero, out var origin);
        return moved - origin;
    }

    /// <summary>Makes a drag start with the first movement. For controls that are never tapped.</summary>
    public static void DragAtOnce(this EventTrigger trigger) => trigger.ReadyToDrag.Add(press => press.DragsAtOnce = true);
}
