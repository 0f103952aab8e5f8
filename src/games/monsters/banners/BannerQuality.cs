namespace PelmaRosk;

/// <summary>A banner's parent has a clip for each quality level, which switches its ornaments.</summary>
static class BannerQuality
{
    public static void Play(SceneObject banner, string prefix, int quality)
    {
        var level = quality switch { 0 => "low", 1 => "middle", 2 => "high", _ => null };
        if (level != null)
            banner.Parent.Get<ClipPlayer>().Play(prefix + level);
    }
}
