using System.Globalization;

namespace Engine.Desktop;

/// <summary>
/// Where the user has put a window: its middle on the desktop, its size while it is not maximised, and whether it is. Also whether
/// this shape is his own, not that of the game's screen. What one program's window hands on to the next one's.
/// </summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool IsMaximised, bool IsOwnShape = false)
{
    public bool IsUpright => Height >= Width;

    public WindowPlace Turned(bool upright) => upright == IsUpright ? this : this with { Width = Height, Height = Width };

    /// <summary>Reads what <see cref="ToString"/> has written; null for any other text.</summary>
    public static WindowPlace? Read(string text)
    {
        var numbers = new int[6];
        var parts = text.Split(',');
        for (var i = 0; i < numbers.Length; i++)
            if (parts.Length != numbers.Length || !int.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return new WindowPlace(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4] != 0, numbers[5] != 0);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{X},{Y},{Width},{Height},{(IsMaximised ? 1 : 0)},{(IsOwnShape ? 1 : 0)}");
}
