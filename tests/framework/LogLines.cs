using System.Collections.Concurrent;

namespace Framework.Tests;

/// <summary>What the program logs while this lives, from every thread.</summary>
sealed class LogLines : IDisposable
{
    readonly ConcurrentQueue<string> lines = [];

    public LogLines() => Log.Written += Add;
    public void Dispose() => Log.Written -= Add;

    public string[] Lines => [.. lines];

    void Add(string text, string stack, LogKind kind) => lines.Enqueue(text);
}
