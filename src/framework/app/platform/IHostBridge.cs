namespace MobrixBase.Platform;

/// <summary>The way to the host app that started this module.</summary>
public interface IHostBridge
{
    /// <summary>Asks the host about itself or the device. Returns at once; null when the host has no answer.</summary>
    string Ask(string question, string about = "");

    /// <summary>Asks the host to do something. Results come later, as messages to <see cref="PlatformAPI.Receive"/>.</summary>
    void Tell(string operation, params string[] arguments);
}

/// <summary>The bridge of a module without a host, as in tests.</summary>
sealed class NoHost : IHostBridge
{
    public string Ask(string question, string about) => null;
    public void Tell(string operation, params string[] arguments) { }
}
