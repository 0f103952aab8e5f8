namespace Game_Logic.Zestorine.TextImageInline;

/// <summary>Sprites by name. A layout lists them, for example as "sprite:coin, sprite:gem", and the names become the keys.</summary>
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
        // The arrays are updated first, so that the copy gets the current sprites.
        Serialize();
        var copy = new SerializationSpriteDict { serializationKeys = serializationKeys, serializationValues = serializationValues };
        copy.Deserialize();
        return copy;
    }
}
