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

    /// <summary>A black figure on white has no grey pixels but those that soften its outline, and a mask around it forbids that.</summary>
    [Theory]
    [InlineData(2, false, true)]
    [InlineData(2, true, false)]
    [InlineData(1, false, false)]
    public void OutlinesAreSoftenedWhereThereAreNoSamples(int quality, bool isMasked, bool isSoft)
    {
        var before = RenderQuality.Level;
        RenderQuality.Level = quality;
        RenderQuality.Settings["AntiAliasing"] = 1;
        try
        {
            var list = StageWithAFigure(out var whole);
            if (isMasked)
                list.Commands.Add(whole with { Kind = DrawKind.OpenMask });
            list.Commands.Add(new DrawCommand { Kind = DrawKind.OpenStage, Area = new(0, 0, Side, Side) });
            list.Commands.Add(new DrawCommand { Kind = DrawKind.Solid });
            list.Commands.Add(new DrawCommand { Kind = DrawKind.CloseStage });
            if (isMasked)
                list.Commands.Add(whole with { Kind = DrawKind.CloseMask });

            var reds = Offscreen.Shot(list, Side, Side, Color.White).Pixels.Where((_, i) => i % 4 == 0).ToArray();
            Assert.InRange(reds.Count(red => red < 60), Side, Side * Side / 2);
            Assert.Equal(isSoft, reds.Count(red => red is > 60 and < 250) > Side);
        }
        finally
        {
            RenderQuality.Settings.Remove("AntiAliasing");
            RenderQuality.Level = before;
        }
    }

    [Fact]
    public void WhatAMaskHoldsCoversTheOutlinesBehindIt()
    {
        var before = RenderQuality.Level;
        RenderQuality.Level = 2;
        RenderQuality.Settings["AntiAliasing"] = 1;
        try
        {
            var list = StageWithAFigure(out var whole);
            list.Commands.Add(new DrawCommand { Kind = DrawKind.OpenStage, Area = new(0, 0, Side, Side) });
            list.Commands.Add(new DrawCommand { Kind = DrawKind.Solid });
            list.Commands.Add(whole with { Kind = DrawKind.OpenMask });
            list.Commands.Add(whole);
            list.Commands.Add(whole with { Kind = DrawKind.CloseMask });
            list.Commands.Add(new DrawCommand { Kind = DrawKind.CloseStage });

            Assert.All(Offscreen.Shot(list, Side, Side, Color.White).Pixels, value => Assert.Equal(255, value));
        }
        finally
        {
            RenderQuality.Settings.Remove("AntiAliasing");
            RenderQuality.Level = before;
        }
    }

    /// <param name="whole">A white picture as large as the screen, and nearer than the figure.</param>
    static DrawList StageWithAFigure(out DrawCommand whole)
    {
        var list = new DrawList();
        whole = new DrawCommand { Count = 4, View = Matrix4x4.Identity };
        list.Stages.Add(new Stage
        {
            Eye = Matrix4x4.Identity, Lens = Matrix4x4.CreateScale(0.8f, 0.8f, -0.1f), Pixels = new(Side), Samples = 1,
        });
        list.Solids.Add(new Solid
        {
            Mesh = Octahedron(), Triangles = new(0, 24), World = Matrix4x4.CreateRotationZ(0.3f), Color = Color.White, HasOutline = true,
        });
        Vector3[] corners = [new(-1, -1, -0.9f), new(-1, 1, -0.9f), new(1, 1, -0.9f), new(1, -1, -0.9f)];
        Array.ConvertAll(corners, corner => new Vertex { Position = corner, Color = uint.MaxValue }).CopyTo(list.Add(4));
        return list;
    }

    /// <summary>Black, with its normals pointing outwards and an outline of the usual width.</summary>
    static Mesh Octahedron()
    {
        Vector3[] tips = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];
        var vertices = Array.ConvertAll(tips, tip => new MeshVertex
        {
            Position = tip,
            Normal = Bytes4.Of(new Vector4(tip / 2 + new Vector3(0.5f), 0)),
            Color = new(0, 0, 0, 255),
            Surface = new(0, 128, 0, 0),
        });
        var indices = new List<ushort>();
        foreach (var x in (int[])[0, 1])
            foreach (var y in (int[])[2, 3])
                foreach (var z in (int[])[4, 5])
                    indices.AddRange((x + y + z) % 2 == 0 ? [(ushort)x, (ushort)z, (ushort)y] : [(ushort)x, (ushort)y, (ushort)z]);
        return new Mesh(vertices, [.. indices]);
    }
}
