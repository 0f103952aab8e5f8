namespace Engine;

/// <summary>
/// A texture that a camera or a video player draws into, with a depth buffer; a <see cref="RawImage"/> shows it.
/// Its pixels exist only on the graphics card, with the rows from the bottom.
/// </summary>
public sealed class RenderTarget(int width, int height) : Texture(Math.Max(1, width), Math.Max(1, height));
