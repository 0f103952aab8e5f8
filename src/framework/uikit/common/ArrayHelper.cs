/// <summary>Replaces an array by a longer or shorter one.</summary>
public static class ArrayHelper
{
    /// <summary>Returns the array with one more element. Null counts as an empty array.</summary>
    public static T AddArrayElement<T>(ref T[] array, T elToAdd)
    {
        array = [.. array ?? [], elToAdd];
        return elToAdd;
    }

    public static T AddArrayElement<T>(ref T[] array) where T : new() => AddArrayElement(ref array, new T());

    public static void DeleteArrayElement<T>(ref T[] array, int index)
    {
        if (index < 0 || index >= array.Length)
            Log.Warning($"invalid index in DeleteArrayElement: {index}");
        else
            array = [.. array[..index], .. array[(index + 1)..]];
    }
}
