using Engine;
using Engine.Desktop;

namespace Packer;

static class Snapshot
{
    /// <summary>
    /// Draws a list. Textures that are painted when they are first read must be painted before that, because some of them use the same
    /// surface.
    /// </summary>
    public static Texture Take(DrawList list, int width, int height, Color background)
    {
        foreach (var command in list.Commands)
            if (command.Texture is { Native: null } texture and not RenderTarget)
                _ = texture.Pixels;
        return Offscreen.Shot(list, width, height, background);
    }
}
