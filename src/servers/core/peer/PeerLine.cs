using System.Text.Json;
using System.Text.Json.Serialization;
using Framework;

namespace Servers;

/// <summary>
/// Typed messages over the pipe between two processes. One that does not decode, or is not expected, is an error in the log.
/// </summary>
public sealed class PeerLine(LinePipe pipe)
{
    public void Send(PeerMessage message) => pipe.Send(JsonSerializer.Serialize(message, PeerJson.Default.PeerMessage));

    /// <summary>Both handlers run on the pipe's own thread.</summary>
    public void Listen(Action<PeerMessage> received, Action closed)
    {
        pipe.Received += (json, _) => received(JsonSerializer.Deserialize(json, PeerJson.Default.PeerMessage)!);
        pipe.Closed += closed;
        pipe.Listen();
    }

    /// <summary>From now on the other side is sent every error and exception in this process's log.</summary>
    public void ReportFaults()
    {
        Log.Written += (text, stack, kind) =>
        {
            if (kind is LogKind.Error or LogKind.Exception)
                Send(new PeerMessage.Fault($"{text}\n{stack}".TrimEnd()));
        };
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Send(new PeerMessage.Fault($"{e.ExceptionObject}"));
    }

    public static void LogUnexpected(PeerMessage message) => Log.Error($"Unexpected message between processes: {message.GetType().Name}");
}

[JsonSerializable(typeof(PeerMessage))]
sealed partial class PeerJson : JsonSerializerContext;
