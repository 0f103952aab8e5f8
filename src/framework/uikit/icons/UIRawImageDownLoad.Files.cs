using System.Globalization;
using MobrixCommon.Util;

/// <summary>The one-line files that hold a picture's URL and its expiry time.</summary>
public sealed partial class UIRawImageDownLoad
{
    public static void SetTime(string filePath, int iTime) => SetUrl(filePath, iTime.ToString(CultureInfo.InvariantCulture));

    /// <summary>The expiry time in such a file; 0 when there is none.</summary>
    public static int GetTime(string filePath)
    {
        var line = GetUrl(filePath);
        if (!int.TryParse(line, NumberStyles.Integer, CultureInfo.InvariantCulture, out var time) && line != "")
            Log.Error($"Exception={filePath} holds no time");
        return time;
    }

    public static void SetUrl(string filePath, string strImgUrl) => Save(filePath, System.Text.Encoding.UTF8.GetBytes(strImgUrl + "\n"));

    /// <summary>The URL in such a file; empty when there is none.</summary>
    public static string GetUrl(string filePath)
    {
        if (!File.Exists(filePath))
            return "";
        try
        {
            return File.ReadLines(filePath).FirstOrDefault() ?? "";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Exception={e.Message}");
            return "";
        }
    }

    public static Sprite GetSprite(string filePath) => ImageTools.GetSprite(filePath);
}
