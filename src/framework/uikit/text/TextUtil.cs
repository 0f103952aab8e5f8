using System.Globalization;

public static class TextUtil
{
    const string Ellipsis = "...";

    /// <summary>Shortens a text with dots at its end until it fits that width in the label. The label then shows the result.</summary>
    public static void CutStrWidth(TextBlock pText, ref string strText, float fWidth)
    {
        if (pText == null || fWidth <= 0 || strText == null)
            return;
        pText.Text = strText;
        if (pText.PreferredWidth <= fWidth)
            return;
        // Cuts between text elements, so that an emoji or an accented letter is never split.
        var starts = StringInfo.ParseCombiningCharacters(strText);
        var fits = 0;
        var tooMany = starts.Length;
        while (tooMany - fits > 1)
        {
            var middle = (fits + tooMany) / 2;
            pText.Text = strText[..starts[middle]] + Ellipsis;
            if (pText.PreferredWidth <= fWidth)
                fits = middle;
            else
                tooMany = middle;
        }
        if (fits == 0)
        {
            strText = "";
            return;
        }
        pText.Text = strText = strText[..starts[fits]] + Ellipsis;
    }
}
