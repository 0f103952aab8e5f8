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
        (camera.Count, camera.Amount, camera.RotationAmount) = (numberOfShakes, shakeAmount, rotationAmount);
        (camera.Distance, camera.Speed, camera.Decay) = (distance, speed, decay);
        camera.Shake();
    }
}
