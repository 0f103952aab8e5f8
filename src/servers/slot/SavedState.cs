using System.Text.Json;

namespace Servers.Slot;

/// <summary>A state as the hall saves it between visits: its public fields, as JSON.</summary>
static class SavedState
{
    static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    public static string Write<T>(T state) => JsonSerializer.Serialize(state, withFields);

    /// <summary>A new state for an empty text, and null for a damaged one.</summary>
    public static T? Read<T>(string saved) where T : class, new()
    {
        try
        {
            return saved == "" ? new T() : JsonSerializer.Deserialize<T>(saved, withFields);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
