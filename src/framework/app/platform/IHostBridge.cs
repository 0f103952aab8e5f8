namespace MobrixBase.Platform;

/// <summary>The way to the host app that started this module.</summary>
public interface IHostBridge
{
    /// <summary>What the host knows about itself or the device, at once; null when it does not say.</summary>
    string Ask(string question, string about = "");

    /// <summary>Something that the host shall do. Answers come later, as messages to <see cref="PlatformAPI.Receive"/>.</summary>
    void Tell(string operation, params string[] arguments);
}

/// <summary>The bridge of a module without a host, as in tests.</summary>
sealed class NoHost : IHostBridge
{
    public string Ask(string question, string about) => null;
    public void Tell(string operation, params string[] arguments) { }
}
