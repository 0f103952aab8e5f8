using System.Numerics;
using SDL;

namespace Engine.Desktop.Tests;

public class SmoothingTests
{
    const int Side = 16;

    [Theory]
    [InlineData(4, true)]
    [InlineData(0, false)]
    public void EdgesAreSmoothWhereTheDriverHasMultisamplingAndStillDrawnWhereNot(int driversSamples, bool isSmooth)
    {
        var list = new DrawList();
        list.Stages.Add(new Stage { Samples = 4 });
        list.Commands.Add(new DrawCommand { Kind = DrawKind.OpenStage, Area = new(0, 0, Side, Side) });
        list.Commands.Add(new DrawCommand { Kind = DrawKind.Quads, Count = 4, View = Matrix4x4.CreateRotationZ(0.3f) });
        list.Commands.Add(new DrawCommand { Kind = DrawKind.CloseStage });
        Vector3[] corners = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)];
        Array.ConvertAll(corners, corner => new Vertex { Position = corner, Color = uint.MaxValue }).CopyTo(list.Add(4));

        using var surface = new Surface("", Side, Side, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        using var target = new Target(surface.Gl, Side, Side);
        surface.Renderer.Stages.Multisampler.MostSamples = driversSamples;
        surface.Renderer.Draw(list, 0, 0, Side, Side, Color.Black);
        var reds = Target.Read(surface.Gl, 0, 0, Side, Side).Pixels.Where((_, i) => i % 4 == 0).ToArray();

        Assert.Equal(Side * Side / 4, reds.Sum(red => red / 255.0), 3.0);
        Assert.Equal(isSmooth, reds.Any(red => red is > 0 and < 255));
    }
}
