using System.Globalization;

namespace Game_Logic.S_Game.Rewrite.Text;

/// <summary>How one picture sits in its line. A layout writes the four numbers in this order, parted by blanks.</summary>
public struct ImageSetting
{
    /// <summary>0 counts as 1.</summary>
    public float fSpriteScale;
    /// <summary>Down and to the left.</summary>
    public float fOffsetY, fOffsetX;
    /// <summary>How much narrower than the picture its room in the line is.</summary>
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
