namespace Engine;

/// <summary>What a routine yields to say how long it pauses.</summary>
public abstract class Wait
{
    /// <summary>Sums of frame times fall short of a round time by rounding errors.</summary>
    const double Tolerance = 1e-6;

    /// <summary>Pauses until the next frame. Yielding null does the same.</summary>
    public static readonly Wait Frame = new FrameWait();

    /// <summary>Pauses for that many game seconds, but at least for one frame.</summary>
    public static Wait Seconds(float seconds) => new GameWait { End = Time.NowExact + seconds };

    /// <summary>Pauses for that many real seconds, including those while the app is suspended.</summary>
    public static Wait RealSeconds(float seconds) => new RealWait { End = Time.RealExact + seconds };

    /// <summary>Pauses until the condition is true. It is checked once a frame.</summary>
    public static Wait Until(Func<bool> test) => new TestWait { Test = test };

    internal abstract bool IsOver { get; }

    sealed class FrameWait : Wait { internal override bool IsOver => true; }

    sealed class GameWait : Wait
    {
        public double End;
        internal override bool IsOver => Time.NowExact >= End - Tolerance;
    }

    sealed class RealWait : Wait
    {
        public double End;
        internal override bool IsOver => Time.RealExact >= End - Tolerance;
    }

    sealed class TestWait : Wait
    {
        public Func<bool> Test;
        internal override bool IsOver => Test();
    }
}
