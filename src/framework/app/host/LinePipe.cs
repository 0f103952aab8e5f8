using System.IO.Pipes;

namespace Framework;

/// <summary>
/// The private line between the hall and a program that it started: messages of a few texts each, both ways, in order.
/// What arrives is handed out on a thread of its own; <see cref="Closed"/> says that the other side is gone.
/// </summary>
public sealed class LinePipe
{
    readonly Stream from, to;
    readonly Lock gate = new();

    LinePipe(Stream from, Stream to)
    {
        this.from = from;
        this.to = to;
    }

    /// <summary>A message's name and its texts.</summary>
    public event Action<string, string[]> Received;
    public event Action Closed;

    /// <summary>The starting side; the handles go to the other one as its first arguments.</summary>
    public static LinePipe Host(out string[] handles, out Action started)
    {
        var toChild = new AnonymousPipeServerStream(PipeDirection.Out, HandleInheritability.Inheritable);
        var fromChild = new AnonymousPipeServerStream(PipeDirection.In, HandleInheritability.Inheritable);
        handles = [toChild.GetClientHandleAsString(), fromChild.GetClientHandleAsString()];
        // Without this the host would hold the child's ends open and never see it go.
        started = () =>
        {
            toChild.DisposeLocalCopyOfClientHandle();
            fromChild.DisposeLocalCopyOfClientHandle();
        };
        return new LinePipe(fromChild, toChild);
    }

    /// <summary>The started side.</summary>
    public static LinePipe Join(string fromHost, string toHost) =>
        new(new AnonymousPipeClientStream(PipeDirection.In, fromHost), new AnonymousPipeClientStream(PipeDirection.Out, toHost));

    /// <summary>Begins to listen; hook the events first. The stream is never disposed, since that would wait for the reading thread.</summary>
    public void Listen() => new Thread(Read) { IsBackground = true, Name = "line pipe" }.Start();

    /// <summary>False when the other side is gone.</summary>
    public bool Send(string name, params string[] texts)
    {
        var bytes = System.Text.Encoding.UTF8.GetBytes(string.Join('\t', texts.Prepend(name).Select(Escape)) + "\n");
        try
        {
            lock (gate)
            {
                to.Write(bytes);
                to.Flush();
            }
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    void Read()
    {
        try
        {
            using var reader = new StreamReader(from, leaveOpen: true);
            while (reader.ReadLine() is { } line)
            {
                var parts = line.Split('\t');
                for (var i = 0; i < parts.Length; i++)
                    parts[i] = Unescape(parts[i]);
                Log.Guard(() => Received?.Invoke(parts[0], parts[1..]));
            }
        }
        catch (IOException)
        {
        }
        Closed?.Invoke();
    }

    static string Escape(string text) => (text ?? "").Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r");

    static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;
        var result = new System.Text.StringBuilder();
        for (var i = 0; i < text.Length; i++)
            result.Append(text[i] != '\\' || ++i == text.Length ? text[Math.Min(i, text.Length - 1)] : text[i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var c => c });
        return result.ToString();
    }
}
