namespace Framework.Tests;

/// <summary>Lets a test bring its own packaged folder.</summary>
sealed class Packaged : IDisposable
{
    readonly string before = App.PackagedFolder;

    public Packaged(string folder) => App.PackagedFolder = folder;

    public void Dispose() => App.PackagedFolder = before;
}
