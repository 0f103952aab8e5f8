namespace Engine;

static class TweenClock
{
    public static void Step() { }
}
