/*
 * Shows how something moves as pictures side by side. Skeletons and particles become a grid of
 * live copies, one row per movement, which are started at different times and drawn together in
 * one snapshot; a video's packed frames are read and joined instead. The grid uses the engine's
 * shared loop and screen, so two drawings can't run at the same time.
 */
using System.Numerics;
using Engine;
using Engine.Desktop;

namespace Packer;

/// <summary>Movements on one page: pictures at growing times, from left to right.</summary>
static class Films
{
    const int Columns = 10, Caption = 120;

    static readonly Color page = new(0.1f, 0.08f, 0.17f), ground = new(0.18f, 0.14f, 0.32f);

    public static bool Can(string kind) => kind is "skeleton" or "particles";

    /// <summary>
    /// Relies on the kind having passed Can, because whatever is no skeleton is cast to particles.
    /// </summary>
    public static byte[] Draw(object asset) => asset is SkeletonData skeleton ? Draw(skeleton) : Draw((ParticleData)asset);

    /// <summary>Draws some frames of a video, as they were packed.</summary>
    public static byte[] Draw(VideoClip video)
    {
        const int pictures = 24;
        // Spreads the choice evenly from the first frame to the last: of 240 frames it takes 0,
        // 10, 20 and so on to 239. A video of fewer than 24 frames repeats some.
        var frames = Enumerable.Range(0, pictures).Select(i => i * (video.FrameCount - 1) / (pictures - 1));
        return FilmStrip.Join([.. frames.Select(frame => (frame / video.FrameRate, Platform.Pictures.Read(video.FileOf(frame).Span)))]);
    }

    /// <summary>Each animation of a skeleton is a row.</summary>
    static byte[] Draw(SkeletonData data)
    {
        // The cell leaves room around the skeleton for its movement, within 120 to 320 on each
        // axis.
        var size = Vector2.Clamp(data.Size * 1.5f, new Vector2(120), new Vector2(320));
        return Draw(size, [.. data.AnimationNames.Select(name => (name, data.LengthOf(name), (Action<SceneObject>)(o =>
        {
            // Without looping, the last column shows the animation's end and not its start again.
            var skeleton = o.Add<Skeleton>();
            (skeleton.Data, skeleton.StartAnimation, skeleton.StartLoops) = (data, name, false);
        })))]);
    }

    static byte[] Draw(ParticleData data) => Draw(new Vector2(360), [(data.Name, 2.5f, o => o.Add<Particles>().Data = data)]);

    static byte[] Draw(Vector2 cell, (string Name, float Length, Action<SceneObject> Fill)[] rows)
    {
        Loop.End();
        var (width, height) = ((int)(Caption + cell.X * Columns), (int)(cell.Y * rows.Length));
        Screen.SetSize(width, height);
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Reference = new Vector2(width, height);
        var waiting = new List<(float Age, SceneObject Object)>();
        for (var row = 0; row < rows.Length; row++)
        {
            var y = height / 2f - cell.Y * (row + 0.5f);
            var captionAt = new Vector2((Caption - width) / 2f, y);
            var caption = new SceneObject("Caption", canvas.Object) { AnchoredPosition = captionAt, Size = new(Caption, 30) }.Add<Text>();
            (caption.Text, caption.FontSize) = (rows[row].Name, 15);
            for (var column = 0; column < Columns; column++)
            {
                var at = new Vector2(Caption - width / 2f + cell.X * (column + 0.5f), y);
                var window = new SceneObject("Window", canvas.Object) { AnchoredPosition = at, Size = cell - new Vector2(4) };
                window.Add<Image>().Color = ground;
                window.Add<Mask>();
                // The copy stays inactive until its turn in the loop below.
                var o = new SceneObject("Figure", window) { Active = false };
                rows[row].Fill(o);
                // Ages run evenly from 0 in the first column to the full length in the last.
                waiting.Add((rows[row].Length * column / (Columns - 1), o));
            }
        }
        // All copies are drawn in one picture at the end, so a copy that shows a later moment must start earlier.
        for (var left = (int)(waiting.Max(w => w.Age) * 60) + 1; left >= 0; left--)
        {
            // left counts the steps still to come. A copy of age 2.5 starts when 150 is reached,
            // one of age 0 only in the last step; once active, a copy stays so.
            foreach (var (age, o) in waiting)
                o.Active |= left <= age * 60;
            Loop.Step(1 / 60f);
        }
        var list = new DrawList();
        Drawing.Fill(list);
        return Platform.Pictures.Write(Snapshot.Take(list, width, height, page));
    }
}
