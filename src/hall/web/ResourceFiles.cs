using System.Globalization;

namespace Hall;

/// <summary>Hands out the packs: the files of one folder, whole or from a byte on.</summary>
public sealed class ResourceFiles(string folder)
{
    /// <summary>Games ask below the version of the packs that they were made for. The folder holds this one.</summary>
    public const string Version = "/Mobrix_Res/Version_134/";

    public WebAnswer Answer(WebAsk ask)
    {
        var file = ask.Path.StartsWith(Version, StringComparison.Ordinal) ? SafeFile.Inside(folder, ask.Path[Version.Length..]) : null;
        if (!File.Exists(file))
            return WebAnswer.Missing;
        if (ask.Method == "HEAD")
            return new WebAnswer(200, [], "application/octet-stream")
            {
                Headers = { ["Content-Length"] = $"{new FileInfo(file).Length}", ["Last-Modified"] = $"{File.GetLastWriteTimeUtc(file):R}", ["Accept-Ranges"] = "bytes" },
            };
        var bytes = File.ReadAllBytes(file);
        if (!From(ask, out var from))
            return new WebAnswer(200, bytes, "application/octet-stream") { Headers = { ["Accept-Ranges"] = "bytes" } };
        return from >= bytes.Length
            ? new WebAnswer(416, []) { Headers = { ["Content-Range"] = $"bytes */{bytes.Length}" } }
            : new WebAnswer(206, bytes[(int)from..], "application/octet-stream")
            {
                Headers = { ["Content-Range"] = $"bytes {from}-{bytes.Length - 1}/{bytes.Length}" },
            };
    }

    static bool From(WebAsk ask, out long from)
    {
        from = 0;
        return ask.Headers.TryGetValue("Range", out var range) && range.StartsWith("bytes=", StringComparison.Ordinal)
            && long.TryParse(range[6..].TrimEnd('-'), NumberStyles.None, CultureInfo.InvariantCulture, out from) && range.EndsWith('-');
    }
}
