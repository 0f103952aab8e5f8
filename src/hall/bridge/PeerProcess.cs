using System.Diagnostics;
using System.Globalization;
using System.Net;
using Framework;

namespace Hall;

/// <summary>A game's server as a process of its own. It asks for the player and his money here.</summary>
public sealed class PeerProcess : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    readonly LinePipe pipe;
    readonly Process process;
    readonly TaskCompletionSource<Address> address = new();
    readonly TaskCompletionSource gone = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <param name="further">Assemblies with servers that don't belong to the program.</param>
    public PeerProcess(int game, Bank bank, string token, params string[] further)
    {
        pipe = LinePipe.Host(out var handles, out var started);
        pipe.Received += (name, texts) =>
        {
            if (name == "port")
                address.TrySetResult(texts[0] == "0" ? Hall.Address.None : new Address(IPAddress.Loopback, int.Parse(texts[0], CultureInfo.InvariantCulture)));
            else if (name == "ask")
                Reply(texts);
            else if (name == "fault")
                Log.Error($"The server of game {game}: {texts[0]}");
        };
        pipe.Closed += () =>
        {
            address.TrySetResult(Hall.Address.None);
            gone.TrySetResult();
        };
        process = ModuleProcess.Start("peer", [game.ToString(CultureInfo.InvariantCulture), .. handles, .. further]);
        started();
        pipe.Listen();

        // The server waits for it, whatever goes wrong here.
        void Reply(string[] question)
        {
            var answer = "";
            Log.Guard(() => answer = Answer(question));
            pipe.Send("answer", answer);
        }

        string Answer(string[] question) => question[0] switch
        {
            "player" => YesNo(question[1] == bank.Read(a => a.UserId).ToString(CultureInfo.InvariantCulture) && question[2] == token),
            "money" => bank.Read(a => a.Money).ToString(CultureInfo.InvariantCulture),
            "move" => YesNo(bank.Move(long.Parse(question[1], CultureInfo.InvariantCulture), question[2])),
            "kept" => bank.Read(a => a.Games.GetValueOrDefault(game, "")),
            "keep" => Keep(question[1]),
            _ => "",
        };

        string Keep(string text)
        {
            bank.Update(a => a.Games[game] = text);
            return "";
        }
    }

    /// <summary>Where it listens; none for a game without a server of its own.</summary>
    public Task<Address> Address => address.Task;

    /// <summary>See the server's own list of what it can bring.</summary>
    public void Next(string what) => pipe.Send("next", what);

    /// <summary>Whether players reach it.</summary>
    public void Connect(bool on) => pipe.Send(on ? "mend" : "cut");

    /// <summary>
    /// The player has gone. What he sent last is still played and paid, and his unfinished game kept: all of it is in the bank
    /// when this is through. A server that cannot come to an end is ended.
    /// </summary>
    public async Task End()
    {
        pipe.Send("end");
        await Task.WhenAny(gone.Task, Task.Delay(patience)).ConfigureAwait(false);
        Dispose();
    }

    /// <summary>At once, as a crash would.</summary>
    public void Dispose()
    {
        if (!process.HasExited)
            process.Kill();
    }

    static string YesNo(bool yes) => yes ? "yes" : "no";
}
