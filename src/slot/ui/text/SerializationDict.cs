namespace Game_Logic.Zestorine.TextImageInline;

/// <summary>
/// A dictionary that is stored as two arrays. What a layout sets and a copy takes over stands in the arrays; what code sets later stands
/// in the dictionary alone until <see cref="Serialize"/>.
/// </summary>
public class SerializationDict<TKey, TValue> : Dictionary<TKey, TValue>
{
    public TKey[] serializationKeys;
    public TValue[] serializationValues;

    /// <summary>Names each stored value anew.</summary>
    public void SetSerializationKeys(Func<TValue, TKey> GetKey)
    {
        if (serializationValues != null)
            serializationKeys = Array.ConvertAll(serializationValues, value => GetKey(value));
    }

    /// <summary>Gives the keys the length of the values.</summary>
    public void SyncSerializationKeysAndValues()
    {
        if (serializationValues != null)
            Array.Resize(ref serializationKeys, serializationValues.Length);
    }

    public void Serialize()
    {
        serializationKeys = [.. Keys];
        serializationValues = [.. Values];
    }

    public void Deserialize()
    {
        if (serializationValues == null)
            return;
        Clear();
        foreach (var (key, value) in (serializationKeys ?? []).Zip(serializationValues))
            this[key] = value;
    }
}
