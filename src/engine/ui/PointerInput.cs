/*
 * Runs Canvas.FitAll at each Step and does nothing else.
 */
namespace Engine;

static class PointerInput
{
    public static void Step() => Canvas.FitAll();
}
