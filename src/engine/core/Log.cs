using System.Runtime.CompilerServices;

namespace Engine;

public enum LogKind { Log, Warning, Error, Exception }

/// <summary>The program's one log. Whoever hooks <see cref="Written"/> sees every line.</summary>
public static class Log
{
    /// <summary>
    /// Raised for each entry, on the thread that writes it, with the text, the stack (empty unless an exception) and the kind.
    /// </summary>
    public static event Action<string, string, LogKind> Written;

    public static void Info(string text) => Write(text, "", LogKind.Log);
    public static void Warning(string text) => Write(text, "", LogKind.Warning);
    public static void Error(string text) => Write(text, "", LogKind.Error);
    public static void Exception(Exception e) => Write($"{e.GetType().Name}: {e.Message}", e.StackTrace ?? "", LogKind.Exception);

    /// <summary>Runs a callback; an exception in it is logged instead of reaching the caller.</summary>
    public static void Guard(Action call)
    {
        try { call(); }
        catch (Exception e) { Exception(e); }
    }

    /// <summary>Shows warnings and worse on the console from now on.</summary>
    public static void ToConsole() => Written += (text, stack, kind) =>
    {
        if (kind != LogKind.Log)
            Console.Error.WriteLine(Line(text, stack, kind));
    };

    /// <summary>Writes every line into a file from now on, overwriting the last run's.</summary>
    public static void ToFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path)));
        var file = TextWriter.Synchronized(new StreamWriter(path) { AutoFlush = true });
        Written += (text, stack, kind) =>
        {
            // A full disk only loses log lines.
            try { file.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {Line(text, stack, kind)}"); }
            catch (IOException) { }
        };
    }

    static string Line(string text, string stack, LogKind kind) => kind == LogKind.Log ? text : $"{kind}: {text}\n{stack}".TrimEnd();

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void Write(string text, string stack, LogKind kind)
    {
        if (Written is not { } hooks)
            return;
        foreach (Action<string, string, LogKind> hook in hooks.GetInvocationList())
        {
            // A failing listener must not take down the place that logs, nor the other listeners.
            try { hook(text, stack, kind); }
            catch (Exception e) { Console.Error.WriteLine($"log listener failed: {e}"); }
        }
    }
}
