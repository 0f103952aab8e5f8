using System.Text;

namespace Hall;

public sealed record WebAsk(string Method, string Path, string Query, Dictionary<string, string> Headers, byte[] Body);

public sealed record WebAnswer(int Status, byte[] Body, string Kind = "text/plain")
{
    public Dictionary<string, string> Headers { get; } = [];

    public static WebAnswer Text(string text) => new(200, Encoding.UTF8.GetBytes(text));
    public static readonly WebAnswer Missing = new(404, "not here"u8.ToArray());
    public static readonly WebAnswer Refused = new(403, "not for other sites"u8.ToArray());
}
