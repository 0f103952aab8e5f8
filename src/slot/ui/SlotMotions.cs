namespace Slot_Base;

/// <summary>Ways to play skeletons, states and clips that the slot games share.</summary>
public static class SlotMotions
{
    /// <summary>Plays the state with the same name as the enumeration's member.</summary>
    public static void Play<T>(this StateMachine machine, T state) where T : struct, Enum => machine.Play(state.ToString());

    public static void Play<T>(this ClipPlayer player, T clip) where T : struct, Enum => player.Play(clip.ToString());

    /// <summary>
    /// Plays one animation, and then loops another one. That starts after the delay or, without a delay, at the end of the first.
    /// </summary>
    public static void PlayThenLoop(
        this Skeleton skeleton, [ContentName("animation")] string first, [ContentName("animation")] string loop, float after = 0)
    {
        skeleton.Set(first);
        skeleton.Queue(loop, true, after);
    }

    /// <summary>Shows a skeleton and plays one animation, followed by a looped one.</summary>
    public static void ShowThenLoop(this Skeleton skeleton, [ContentName("animation")] string first, [ContentName("animation")] string loop)
    {
        skeleton.Object.Active = true;
        skeleton.PlayThenLoop(first, loop);
    }

    /// <summary>Does the same after returning to the set-up pose.</summary>
    public static void RestartThenLoop(
        this Skeleton skeleton, [ContentName("animation")] string first, [ContentName("animation")] string loop)
    {
        SlotUi.Restart(skeleton, first);
        skeleton.Queue(loop, true);
    }
}
