using System.Diagnostics;
using System.Text;
using MobrixCommon.Net;
using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;
using Servers;

namespace Hall.Tests;

/// <summary>A game's server in its own process, and the money that it moves here.</summary>
public sealed class PeerProcessTests : IDisposable
{
    const int Game = 9001, Bet = 0xA011;
    const string Token = "token of today";

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Bank bank;
    readonly PeerProcess server;

    public PeerProcessTests()
    {
        bank = new Bank(Path.Combine(folder, "save.json"));
        server = new PeerProcess(Game, bank, Token, typeof(SlowServer).Assembly.Location);
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task WhatAPlayerSentLastIsPlayedToItsEnd()
    {
        var address = Entrance.Choose(0, await server.Rooms, new Account()).Address;
        IDispatcher link = new SocketDispatcher("main", new AesDecDefault(), new DataPackDefault(), new LogicDataPack());
        link.SetProxyServerInfo(null, "127.0.0.1", address.Port);
        link.Connect("127.0.0.1", (uint)address.Port, null, false);
        link.SendMsg(new AuthenReqDef { iUserID = bank.Read(a => a.UserId), szUserToken = Token }, FactoryMessage.AUTHEN_REQ_MSG);
        for (var i = 0; i < 3; i++)
            link.SendMsg(new CommonMsgDef(), Bet);
        while (link.GetMsg() == null)
            await Task.Delay(1);
        // This script also asks for money, while a bet is still being handled.
        server.Next("gift");
        link.Close();
        await server.End();
        Assert.Equal((Account.FreshMoney + 3 * 150 + 7, "left"), bank.Read(a => (a.Money, a.Kept("9001"))));
    }

    [Fact]
    public async Task AComputerPlayerFollowsSeedAndSpeedAndEndsWithTheServer()
    {
        server.Seed(5);
        server.Next("computer");
        server.Skip(8000);
        for (var waited = Stopwatch.StartNew(); bank.Read(a => a.Kept("computer")) == "" && waited.Elapsed.TotalSeconds < 30;)
            await Task.Delay(10);
        var report = bank.Read(a => a.Kept("computer")).Split(' ');
        Assert.Equal($"{new Random(new Random(5).Next()).Next()}", report[1]);

        var computer = Process.GetProcessById(int.Parse(report[0]));
        server.Dispose();
        await computer.WaitForExitAsync().WaitAsync(TimeSpan.FromSeconds(20));
    }

    [Fact]
    public async Task AServerThatHangsIsEnded()
    {
        await server.Rooms;
        server.Next("hang");
        await server.End().WaitAsync(TimeSpan.FromSeconds(20));
    }
}

[Serves(9001)]
public sealed class SlowServer(IHouse house) : GameService(house.IsPlayer)
{
    protected override void OnMessage(Client player, int type, byte[] message)
    {
        if (player is ComputerSeat)
        {
            house.Book(new("heard") { Kept = new() { ["computer"] = Encoding.UTF8.GetString(message) } });
            return;
        }
        Thread.Sleep(100);
        house.Book(new("spin") { Stake = 100, Win = 250 });
    }

    protected override void OnNext(string what)
    {
        if (what == "hang")
            Thread.Sleep(Timeout.Infinite);
        if (what == "computer")
            SeatComputer(typeof(Reporter), new PlayerData(), FirstRoom);
        else
            house.Book(new(what) { Win = 7 });
    }

    protected override void OnLeave(Client player) => house.Book(new("leave") { Kept = new() { ["9001"] = "left" } });
}

/// <summary>Reports his process id and his first random number when two hours have passed on his clock.</summary>
public sealed class Reporter : ComputerPlayer
{
    bool hasTold;

    protected override void OnMessage(int type, byte[] message) { }

    protected override void OnTick()
    {
        if (hasTold || Clock.Now < 7200)
            return;
        hasTold = true;
        Send(1, Encoding.UTF8.GetBytes($"{Environment.ProcessId} {Random.Next()}"));
    }
}
