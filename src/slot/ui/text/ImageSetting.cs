using System.Globalization;

namespace Game_Logic.S_Game.Rewrite.Text;

/// <summary>
/// The placement of a picture in a line of text. In a layout, the four numbers are written in this order, separated by blanks.
/// </summary>
public struct ImageSetting
{
    /// <summary>The scale of the picture; 0 means 1.</summary>
    public float fSpriteScale;
    /// <summary>Moves the picture down and to the left.</summary>
    public float fOffsetY, fOffsetX;
    /// <summary>The width by which the space for the picture is smaller than the picture.</summary>
    public float fWidthClip;

    public static ImageSetting Parse(string text)
    {
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = Array.ConvertAll(words, word => float.Parse(word, CultureInfo.InvariantCulture));
        if (numbers is not [var scale, var down, var left, var clip])
            throw new FormatException("four numbers are needed: scale, down, left, clip");
        return new ImageSetting { fSpriteScale = scale, fOffsetY = down, fOffsetX = left, fWidthClip = clip };
    }
}
