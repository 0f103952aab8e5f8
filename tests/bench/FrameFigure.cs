using System.Numerics;
using Engine.Desktop;
using SDL;

namespace Bench;

/// <summary>A frame with 2,000 pictures, drawn from the scene, against the same quads drawn by nothing but GL calls.</summary>
sealed class FrameFigure : Figure
{
    public override string Name => "window: a frame at 1280x720";

    public override string Measure()
    {
        Screen.SetSize(1280, 720);
        var scene = BuildScene();
        Loop.Step(1 / 60f);
        var list = new DrawList();
        Drawing.Fill(list);

        using var surface = new Surface("", 16, 16, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        using var target = new Target(surface.Gl, Screen.Width, Screen.Height);
        using var bare = new BareQuads(surface.Gl, list);
        var result = Cost.Compare(
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                {
                    Drawing.Fill(list);
                    surface.Renderer.Draw(list, 0, 0, Screen.Width, Screen.Height, Color.Black);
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
        scene.DestroyNow();
        return result;
    }

    static SceneObject BuildScene()
    {
        var pages = Enumerable.Range(0, 4).Select(i => new Texture(512, 512, Spots(i))).ToArray();
        var root = new SceneObject("canvas");
        root.Add<Canvas>();
        var chance = new Random(1);
        for (var i = 0; i < 2000; i++)
        {
            var image = new SceneObject($"image {i}", root).Add<Image>();
            image.Sprite = new Sprite { Texture = pages[i / 100 % pages.Length], X = i % 8 * 64, Y = i / 8 % 8 * 64, Width = 64, Height = 64 };
            image.Color = new Color(1, 1, 1, 0.5f + i % 2 * 0.5f);
            image.Object.LocalPosition = new Vector3(chance.Next(-600, 600), chance.Next(-330, 330), 0);
            image.Object.Size = new Vector2(chance.Next(10, 60));
        }
        return root;
    }

    static byte[] Spots(int kind)
    {
        var pixels = new byte[512 * 512 * 4];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = (byte)(i % 4 == 3 ? 255 : i * (kind + 3) >> 4);
        return pixels;
    }
}
