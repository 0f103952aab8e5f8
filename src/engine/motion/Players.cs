namespace Engine;

static class Players
{
    public static void Step() { }
}
