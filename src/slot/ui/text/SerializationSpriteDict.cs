namespace Game_Logic.Zestorine.TextImageInline;

/// <summary>Sprites by key. A layout lists them, as "sprite:coin, sprite:gem", and their names are the keys.</summary>
public class SerializationSpriteDict : SerializationDict<string, Sprite>, ILayoutValue
{
    public void Read(string text, LayoutScope scope)
    {
        var links = text.Split([',', ';'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        serializationValues = Array.ConvertAll(links, link => (Sprite)scope.Asset(link, typeof(Sprite)));
        SetSerializationKeys(sprite => sprite.Name);
        Deserialize();
    }

    public object Copy(Func<object, object> twin)
    {
        // An object that is copied at run time passes on its present pictures.
        Serialize();
        var copy = new SerializationSpriteDict { serializationKeys = serializationKeys, serializationValues = serializationValues };
        copy.Deserialize();
        return copy;
    }
}
