namespace Tests;

static class Frames
{
    public static void Play(float seconds, int framesPerSecond = 60)
    {
        for (var frame = 0; frame < seconds * framesPerSecond; frame++)
            Loop.Step(1f / framesPerSecond);
    }
}
