using Engine;
using Engine.Desktop;

namespace Packer;

static class Snapshot
{
    /// <summary>
    /// Draws a list. Pictures that are painted when they are first read come before it, since some of them
    /// are drawn on the very surface that the shot occupies.
    /// </summary>
    public static Texture Take(DrawList list, int width, int height, Color background)
    {
        foreach (var command in list.Commands)
            if (command.Texture is { Native: null } texture and not RenderTarget)
                _ = texture.Pixels;
        return Offscreen.Shot(list, width, height, background);
    }
}
