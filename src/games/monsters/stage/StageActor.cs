namespace PelmaRosk;

/// <summary>Something on the battle stage whose clips call its operations.</summary>
public abstract class StageActor : KxAnimator
{
    /// <summary>Times of clip events. Since 0 stands for a clip's end, an event at its start comes slightly later.</summary>
    public const float ClipStart = 0.01f, ClipEnd = 0;

    protected static YR_PlayerNode m_playerNode => YR_PlayerNode.Current;

    /// <summary>In seconds; -1 when there is no such clip.</summary>
    public float GetAnimTime(string clip) => Clips.FirstOrDefault(one => one.Name == clip)?.Length ?? -1;

    public void SetWait(Action operation, float seconds)
    {
        if (!IsPending(operation))
            Later(seconds, operation);
    }

    /// <summary>Makes the clip call the operation at that second.</summary>
    public void SetAnimationEvent(string clip, float time, [ContentName("operation")] string operation)
    {
        RegisterAnimator();
        RegisterAnimationEvent(clip, operation, time, clip);
    }

    protected override void OnCreate() => RegisterAnimator();

    protected static void SetActive(IEnumerable<SceneObject> objects, bool active)
    {
        foreach (var one in objects)
            one.Active = active;
    }

    /// <summary>The clips, which are also available before the actor is first shown.</summary>
    IReadOnlyList<Clip> Clips => Object.Get<StateMachine>().Controller.Clips;
}
