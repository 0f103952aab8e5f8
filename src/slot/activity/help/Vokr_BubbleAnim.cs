namespace Slot_Base;

/// <summary>Moves its object to and fro between its position and an offset from it, until the object's tweens are stopped.</summary>
public class Vokr_BubbleAnim : Script
{
    const float SwingSeconds = 0.5f;

    public Vector3 m_v3PingPong;

    public void BubblePingPong()
    {
        if (Object.Active && m_v3PingPong != Vector3.Zero)
            PingPong(Object, Object.Position, Object.Position + m_v3PingPong);
    }

    public static void PingPong(SceneObject bubble, Vector3 from, Vector3 to) =>
        Tween.Position(bubble, to, SwingSeconds).OnEnd(() => PingPong(bubble, to, from));

    protected override void OnStart() => BubblePingPong();
}
