namespace Game_Logic.Zestorine.TextImageInline;

/// <summary>
/// A dictionary that is also stored as two arrays. Layouts set the arrays, and copies of an object get them. Changes in code only
/// affect the dictionary until <see cref="Serialize"/> is called.
/// </summary>
public class SerializationDict<TKey, TValue> : Dictionary<TKey, TValue>
{
    public TKey[] serializationKeys;
    public TValue[] serializationValues;

    /// <summary>Calculates the keys of all stored values.</summary>
    public void SetSerializationKeys(Func<TValue, TKey> GetKey)
    {
        if (serializationValues != null)
            serializationKeys = Array.ConvertAll(serializationValues, value => GetKey(value));
    }

    /// <summary>Changes the number of keys to the number of values.</summary>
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
