using MobrixBase.AssetLoad;

/// <summary>The sprites of all atlases that the scene registered, by name. When two atlases hold one name, the first counts.</summary>
public static class UISpriteAtlas
{
    static readonly Dictionary<string, Atlas> m_dicSpriteAtlas = [];
    static readonly Dictionary<string, Sprite> m_dicSprite = [];

    public static void AddSpriteAtlas([ContentName("atlas")] string spriteAtlasname, int type)
    {
        if (!m_dicSpriteAtlas.ContainsKey(spriteAtlasname))
            AddSpriteAtlas(AssetUtil.GetAsset(type, spriteAtlasname));
    }

    /// <summary>Nothing when it is no atlas, or registered already.</summary>
    public static void AddSpriteAtlas(object objSpriteAtlas)
    {
        if (objSpriteAtlas is not Atlas atlas || m_dicSpriteAtlas.ContainsKey(atlas.Name))
            return;
        foreach (var sprite in atlas.Sprites)
        {
            if (!m_dicSprite.TryAdd(sprite.Name, sprite))
                Log.Warning($"There are two sprites named {sprite.Name}: the first stays");
            sprite.Texture?.Prepare();
        }
        m_dicSpriteAtlas.Add(atlas.Name, atlas);
    }

    /// <summary>For optional sprites: unlike <see cref="GetSprite(string)"/>, this logs no error.</summary>
    public static bool HasSprite(string spriteName) => m_dicSprite.ContainsKey(spriteName);

    public static Sprite GetSprite([ContentName("sprite")] string spriteName) =>
        m_dicSprite.GetValueOrDefault(spriteName) ?? Missing(spriteName);

    public static Sprite GetSprite([ContentName("atlas")] string spriteAtlasname, [ContentName("sprite")] string spriteName) =>
        m_dicSpriteAtlas.GetValueOrDefault(spriteAtlasname)?.Find(spriteName) ?? Missing($"{spriteAtlasname}/{spriteName}");

    static Sprite Missing(string name)
    {
        Log.Error($"No registered atlas has the sprite '{name}'");
        return null;
    }

    public static void Clear()
    {
        m_dicSpriteAtlas.Clear();
        m_dicSprite.Clear();
    }
}
