namespace Bench;

/// <summary>From the start of the process to the first picture, against a process that does nothing.</summary>
sealed class StartFigure : Figure
{
    public override string Name => "window: start to first frame";

    public override string Measure()
    {
        var shot = Path.GetTempFileName();
        var start = double.MaxValue;
        var plain = double.MaxValue;
        for (var i = 0; i < 5; i++)
        {
            start = Math.Min(
                start, Launch.Milliseconds(Path.Combine(AppContext.BaseDirectory, "module"), "--offscreen", "--at", "0", "--shot", shot));
            plain = Math.Min(plain, Launch.EmptyProgram());
        }
        File.Delete(shot);
        return $"{start / plain,6:0.0} x an empty program   {start,8:0} ms";
    }
}
