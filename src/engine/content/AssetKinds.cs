namespace Engine;

/// <summary>Gives layouts, clips and fonts what they name.</summary>
public interface ILinks
{
    /// <summary>The asset that a link such as "sprite:coin" leads to; null when there is none.</summary>
    object Find(string link);
}

/// <summary>The words before the colon of a link. Each kind has a class; a template is a hidden object.</summary>
public static class AssetKinds
{
    static readonly Dictionary<string, Type> byWord = new()
    {
        ["sprite"] = typeof(Sprite),
        ["atlas"] = typeof(Atlas),
        ["texture"] = typeof(Texture),
        ["font"] = typeof(Font),
        ["material"] = typeof(Material),
        ["sound"] = typeof(SoundClip),
        ["clip"] = typeof(Clip),
        ["controller"] = typeof(Controller),
        ["skeleton"] = typeof(SkeletonData),
        ["particles"] = typeof(ParticleData),
        ["text"] = typeof(TextAsset),
        ["template"] = typeof(SceneObject),
    };

    /// <summary>The class for a word, or null.</summary>
    public static Type Find(string word) => byWord.GetValueOrDefault(word);

    /// <summary>The word for a member of that class; null when it holds no asset.</summary>
    public static string WordOf(Type type)
    {
        foreach (var (word, kind) in byWord)
            if (kind == type)
                return word;
        return null;
    }

    /// <summary>Whether a text is a link, as it must be written where the member's class doesn't tell.</summary>
    public static bool IsLink(string text)
    {
        var colon = text.IndexOf(':');
        return colon > 0 && colon < text.Length - 1 && byWord.ContainsKey(text[..colon]);
    }
}
