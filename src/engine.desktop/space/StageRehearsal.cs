using System.Numerics;

namespace Engine.Desktop;

/// <summary>
/// Draws a stage of one pixel that nobody sees as soon as figures are loaded. The driver then sets up its buffers and shaders behind
/// the loading screen, a part after each picture, and not all in the first one that shows a figure.
/// </summary>
sealed class StageRehearsal(Renderer renderer)
{
    static readonly Mesh invisible = new(new MeshVertex[1], new ushort[3]);

    int samples;
    Part next;

    enum Part { Buffers, Stage, Figure, None }

    /// <summary>Does the next part, if one is left. It draws over the last picture, which must be on the screen already.</summary>
    public void Continue(ScreenArea screen)
    {
        if (!FigureData.IsAnyLoaded)
            return;
        if (samples != RenderQuality.Samples)
        {
            // A game sets its quality after its figures are loaded, in a picture that takes long by itself.
            samples = RenderQuality.Samples;
            next = Part.Buffers;
            return;
        }
        if (next == Part.None)
            return;
        if (next == Part.Buffers)
            renderer.Stages.Allocate(samples);
        else
            renderer.Draw(StageWith(figure: next == Part.Figure), screen.X, screen.Y, screen.Width, screen.Height, Color.Black);
        next++;
    }

    DrawList StageWith(bool figure)
    {
        var list = new DrawList();
        list.Stages.Add(new Stage { Samples = samples, Pixels = Vector2.One });
        list.Commands.Add(new DrawCommand { Kind = DrawKind.OpenStage, Area = new Vector4(0, 0, 1, 1) });
        if (figure)
            AddFigure(list);
        list.Commands.Add(new DrawCommand { Kind = DrawKind.CloseStage });
        return list;
    }

    static void AddFigure(DrawList list)
    {
        const int vectorsOfJoint = 3;
        list.AddVectors(vectorsOfJoint);
        list.Commands.Add(new DrawCommand { Kind = DrawKind.Solid });
        list.Solids.Add(new Solid
        {
            Mesh = invisible,
            Triangles = new IndexRange(0, 3),
            VectorCount = vectorsOfJoint,
            Color = Color.White,
            HasOutline = RenderQuality.HasOutlines,
        });
    }
}
