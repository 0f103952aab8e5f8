namespace MobrixCommon.Util;

/// <summary>Pictures from files, scrambled ones included.</summary>
public static class ImageTools
{
    /// <summary>The bytes of a picture file; null when it is missing or cannot be read completely.</summary>
    public static byte[] GetImage(string path)
    {
        if (!FileTools.Exists(path))
            return null;
        try
        {
            return KxEncImageLoader.GetImageData(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Exception={e.Message}");
            return null;
        }
    }

    /// <summary>The whole picture as a sprite with its pivot at the lower left corner; null when there is none.</summary>
    public static Sprite GetSprite(string path)
    {
        if (GetImage(path) is not { } data)
            return null;
        if (Platform.Pictures.Read(data) is { } texture)
            return new Sprite { Texture = texture, Width = texture.Width, Height = texture.Height, Pivot = default };
        Log.Error($"{path} is not a picture");
        return null;
    }
}
