using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Hall.Tests;

/// <summary>Requests are written here byte by byte, as a peer would that knows only the layout.</summary>
public sealed class LobbyServiceTests : IDisposable
{
    const string Token = "token-of-today", Salt = "eighteen character";

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Bank bank;
    readonly LobbyService lobby;

    public LobbyServiceTests()
    {
        bank = new Bank(Path.Combine(folder, "save.json"));
        lobby = new LobbyService(bank, Token, Salt);
    }

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void RefreshTellsMoneyAsText()
    {
        var answer = Ask(Request(34));
        Assert.Equal(0, Int(answer, 0));
        Assert.Equal("2000000", Encoding.ASCII.GetString(answer, 4, 20).TrimEnd('\0'));
        Assert.Equal((36, 50), (answer.Length, Int(answer, 32)));
    }

    [Fact]
    public void ReportIsHeardAndAnsweredWithNothing()
    {
        (int, int) heard = default;
        lobby.Reported += (type, value) => heard = (type, value);
        var request = Request(18, 44);
        BinaryPrimitives.WriteInt32LittleEndian(request.AsSpan(148), 260);
        BinaryPrimitives.WriteInt32LittleEndian(request.AsSpan(152), 10);
        Assert.Equal(new byte[40], Ask(Sign(request)));
        Assert.Equal((10, 260), heard);
    }

    [Fact]
    public void ReliefSentTwiceIsPaidOnce()
    {
        bank.Book(new("lost") { Stake = 1_999_000 });
        var request = Request(16);
        Assert.Equal(Ask(request), Ask(request));
        Assert.Equal((21_000L, 2), bank.Read(a => (a.Money, a.ReliefTimes)));
        // A new request is refused, because the player has money again.
        Assert.Equal(1, Int(Ask(Request(16, time: 2)), 0));
    }

    [Fact]
    public void OnlineCountsAreThoseOfTheGameAskedFor()
    {
        lobby.Rooms = [new(11, 5000, new(11, 33, 10, 10, null, 4)), new(12, 5002, new(12, 37, 10, 10, null, 9))];
        var request = Request(9, 4);
        request[148] = 37;
        Assert.Equal(Convert.FromHexString("00000000" + "01000000" + "0C000000" + "09000000"), Ask(Sign(request)));
    }

    [Fact]
    public void StrangersGetNothing()
    {
        var changed = Request(34);
        changed[60] ^= 1;
        Assert.Equal(1, Int(Ask(changed), 0));
        Assert.Equal(1, Int(Ask(Request(34, token: "stolen")), 0));
        Assert.Equal(1, Int(Ask(new byte[20]), 0));
        Assert.Equal(404, lobby.Answer(new WebAsk("GET", "/", "x=1", [], [])).Status);
    }

    byte[] Ask(byte[] request) =>
        Convert.FromHexString(Encoding.ASCII.GetString(lobby.Answer(new WebAsk("GET", "/", "v=" + Convert.ToHexString(request), [], [])).Body));

    byte[] Request(int type, int body = 0, string token = Token, int time = 1)
    {
        var bytes = new byte[148 + body];
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(36), type);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(40), time);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(108), bank.Read(a => a.UserId));
        Encoding.ASCII.GetBytes(token, bytes.AsSpan(112));
        return Sign(bytes);
    }

    static byte[] Sign(byte[] bytes)
    {
        var digest = MD5.HashData([.. bytes[32..], .. Encoding.ASCII.GetBytes(Salt)]);
        Encoding.ASCII.GetBytes(Convert.ToHexStringLower(digest), bytes);
        return bytes;
    }

    static int Int(byte[] bytes, int at) => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(at));
}
