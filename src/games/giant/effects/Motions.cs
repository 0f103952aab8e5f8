namespace Giant;

/// <summary>Ways to play things that several of the game's scripts share.</summary>
static class Motions
{
    /// <summary>Plays one animation, and loops another from so many seconds later.</summary>
    public static void PlayThenLoop(this Skeleton skeleton, [ContentName("animation")] string first,
        [ContentName("animation")] string loop, float after)
    {
        skeleton.Set(first);
        skeleton.Queue(loop, true, after);
    }

    public static void Play(this StateMachine machine, FuseAnimState state) => machine.Play(state.ToString());
}
