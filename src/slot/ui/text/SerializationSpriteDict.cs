namespace Game_Logic.Zestorine.TextImageInline;

/// <summary>Sprites by key. A layout lists them, as "sprite:coin, sprite:gem", and their names are the keys.</summary>
public class SerializationSpriteDict : Dictionary<string, Sprite>, ILayoutValue
{
    public void Read(string text, LayoutScope scope)
    {
        foreach (var link in text.Split([',', ';'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var sprite = (Sprite)scope.Asset(link, typeof(Sprite));
            this[sprite.Name] = sprite;
        }
    }

    public object Copy(Func<object, object> twin)
    {
        var copy = new SerializationSpriteDict();
        foreach (var (key, sprite) in this)
            copy[key] = sprite;
        return copy;
    }
}
