using System.IO.Pipes;
using System.Text;

namespace Framework;

/// <summary>
/// The pipe between the hall and a process that it started. A message is one line of tab-separated texts.
/// Messages are delivered in order on a reader thread; <see cref="Closed"/> is raised when the other side is gone.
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

    /// <summary>Raised for each message, with its name and its texts.</summary>
    public event Action<string, string[]> Received;
    public event Action Closed;

    /// <summary>
    /// Makes the parent's end. The handles are the child's first arguments; call <paramref name="started"/> once the child runs.
    /// </summary>
    public static LinePipe Host(out string[] handles, out Action started)
    {
        var toChild = new AnonymousPipeServerStream(PipeDirection.Out, HandleInheritability.Inheritable);
        var fromChild = new AnonymousPipeServerStream(PipeDirection.In, HandleInheritability.Inheritable);
        handles = [toChild.GetClientHandleAsString(), fromChild.GetClientHandleAsString()];
        // Otherwise the parent would keep the child's ends open and never notice that the child has closed them.
        started = () =>
        {
            toChild.DisposeLocalCopyOfClientHandle();
            fromChild.DisposeLocalCopyOfClientHandle();
        };
        return new LinePipe(fromChild, toChild);
    }

    /// <summary>Opens the child's end.</summary>
    public static LinePipe Join(string fromHost, string toHost) =>
        new(new AnonymousPipeClientStream(PipeDirection.In, fromHost), new AnonymousPipeClientStream(PipeDirection.Out, toHost));

    /// <summary>
    /// Starts the reader thread; subscribe to the events first. The stream is never disposed, since that would wait for the reader.
    /// </summary>
    public void Listen() => new Thread(Read) { IsBackground = true, Name = "line pipe" }.Start();

    /// <summary>Sends a message. False when the other side has closed the pipe.</summary>
    public bool Send(string name, params string[] texts)
    {
        var bytes = Encoding.UTF8.GetBytes(string.Join('\t', texts.Prepend(name).Select(Escape)) + "\n");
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
            // A broken pipe ends like a closed one.
        }
        Closed?.Invoke();
    }

    static string Escape(string text) => (text ?? "").Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r");

    static char Unescape(char escaped) => escaped switch { 't' => '\t', 'n' => '\n', 'r' => '\r', _ => escaped };

    static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;
        var result = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            var isEscape = text[i] == '\\' && i + 1 < text.Length;
            result.Append(isEscape ? Unescape(text[++i]) : text[i]);
        }
        return result.ToString();
    }
}
