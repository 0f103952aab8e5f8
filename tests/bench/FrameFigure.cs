using Engine.Desktop;
using SDL;

namespace Bench;

/// <summary>
/// A whole frame of the showcase, from the step to the last pixel, against the same quads drawn by nothing but GL calls.
/// A small picture leaves out most of the pixels, which cost a software driver more than all the rest.
/// </summary>
abstract class FrameFigure(int width, int height) : Figure
{
    public override string Name => $"window: the showcase's frame at {width}x{height}";

    public override string Measure()
    {
        Native.Install();
        Screen.SetSize(width, height);
        PackedContent.Open(true);
        Scenes.Load("showcase");
        // Runs until the whole scene is shown and every letter has been drawn once.
        var list = new DrawList();
        for (var i = 0; i < 120; i++)
        {
            Loop.Step(1 / 60f);
            Drawing.Fill(list);
        }

        using var surface = new Surface("", 16, 16, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        using var target = new Target(surface.Gl, width, height);
        using var bare = new BareQuads(surface.Gl, list);
        var result = Cost.Compare(
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                {
                    Loop.Step(1 / 60f);
                    Drawing.Fill(list);
                    surface.Renderer.Draw(list, 0, 0, width, height, Color.Black);
                    surface.Gl.Finish();
                }
            },
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                {
                    bare.Draw();
                    surface.Gl.Finish();
                }
            }, "a bare loop");
        Loop.End();
        return $"{result}   {list.VertexCount / 4} quads in {surface.Renderer.Calls} calls (yardstick {bare.Calls})";
    }
}

sealed class FullFrame() : FrameFigure(1280, 720);

sealed class SmallFrame() : FrameFigure(320, 180);
