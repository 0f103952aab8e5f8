using MobrixBase.Platform;

namespace Framework.Tests.Data;

/// <summary>A host app that gives set answers and writes down what it is told.</summary>
sealed class Host : IHostBridge, IDisposable
{
    readonly IHostBridge before = PlatformAPI_Android.Host;

    public Dictionary<string, string> Answers { get; } = [];
    public List<string> Told { get; } = [];

    public Host() => PlatformAPI_Android.Host = this;
    public void Dispose() => PlatformAPI_Android.Host = before;

    public string Ask(string question, string about) => Answers.GetValueOrDefault(question);
    public void Tell(string operation, params string[] arguments) => Told.Add($"{operation}({string.Join(", ", arguments)})");
}
