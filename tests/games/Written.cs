using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Tests;

/// <summary>The numbers that are written by hand into a game's texts, layouts and pictures.</summary>
static class Written
{
    /// <param name="file">The path below content/.</param>
    public static double[] InText(string file, string key) =>
        Numbers(File.ReadLines(PathOf(file)).Single(line => line.StartsWith($"{key}=", StringComparison.Ordinal))[key.Length..]);

    /// <summary>A row of whole numbers in a rule text.</summary>
    public static int[] InRow(string file, string key) =>
        [.. File.ReadLines(PathOf(file)).Select(line => line.Split('=')).Single(row => row[0].Trim() == key)[1].Split(',').Select(int.Parse)];

    /// <summary>In the words of the element with that name, and of all below it.</summary>
    public static double[] InElement(string file, string name)
    {
        var element = XDocument.Load(PathOf(file)).Descendants().Single(one => (string)one.Attribute("name") == name);
        var words = element.DescendantsAndSelf().Select(one => (string)one.Attribute("text")).Append(element.Value);
        return Numbers(string.Join(' ', words));
    }

    static string PathOf(string file) => Path.Combine(Sources.Root, "content", file);

    /// <summary>Indonesian has a comma for the decimal point.</summary>
    static double[] Numbers(string text) =>
        Regex.Matches(text, @"\d+([.,]\d+)?")
            .Select(match => double.Parse(match.Value.Replace(',', '.'), CultureInfo.InvariantCulture))
            .ToArray();
}
