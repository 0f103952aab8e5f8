using System.Globalization;

namespace Hall;

/// <summary>Hands out the packs: the files of one folder, whole or by range request.</summary>
public sealed class ResourceFiles(string folder)
{
    /// <summary>The path prefix of the one pack version that the folder holds.</summary>
    public const string Version = "/Mobrix_Res/Version_134/";

    public WebAnswer Answer(WebAsk ask)
    {
        var file = ask.Path.StartsWith(Version, StringComparison.Ordinal) ? SafeFile.Inside(folder, ask.Path[Version.Length..]) : null;
        if (!File.Exists(file))
            return WebAnswer.Missing;
        if (ask.Method == "HEAD")
            return Head(new FileInfo(file));
        var bytes = File.ReadAllBytes(file);
        if (!TryRangeStart(ask, out var from))
            return new WebAnswer(200, bytes, "application/octet-stream") { Headers = { ["Accept-Ranges"] = "bytes" } };
        return from >= bytes.Length
            ? new WebAnswer(416, []) { Headers = { ["Content-Range"] = $"bytes */{bytes.Length}" } }
            : new WebAnswer(206, bytes[(int)from..], "application/octet-stream")
            {
                Headers = { ["Content-Range"] = $"bytes {from}-{bytes.Length - 1}/{bytes.Length}" },
            };
    }

    static WebAnswer Head(FileInfo file) => new(200, [], "application/octet-stream")
    {
        Headers = { ["Content-Length"] = $"{file.Length}", ["Last-Modified"] = $"{file.LastWriteTimeUtc:R}", ["Accept-Ranges"] = "bytes" },
    };

    static bool TryRangeStart(WebAsk ask, out long from)
    {
        from = 0;
        return ask.Headers.TryGetValue("Range", out var range) && range.StartsWith("bytes=", StringComparison.Ordinal)
            && long.TryParse(range[6..].TrimEnd('-'), NumberStyles.None, CultureInfo.InvariantCulture, out from) && range.EndsWith('-');
    }
}
