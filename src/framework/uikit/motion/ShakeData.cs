using System.Numerics;

public sealed class _ViewShake : CameraShake;

/// <summary>The settings of one camera shake.</summary>
public sealed class ShakeData : FieldGroup
{
    public int numberOfShakes;
    public Vector3 shakeAmount, rotationAmount;
    public float distance, speed, decay;

    public void Shake(CameraShake camera)
    {
        camera.Count = numberOfShakes;
        camera.Amount = shakeAmount;
        camera.RotationAmount = rotationAmount;
        camera.Distance = distance;
        camera.Speed = speed;
        camera.Decay = decay;
        camera.Shake();
    }
}
