namespace Hall.Tests;

public sealed class BankTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    string File => Path.Combine(folder, "save.json");

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void MoneyIsOnTheDiskAtOnceAndNeverBelowZero()
    {
        var bank = new Bank(File);
        Assert.True(bank.Move(-1_500_000, "bet"));
        Assert.False(bank.Move(-500_001, "too much"));
        bank.Update(a => { a.Name = "Ana"; a.Money = 1; });

        var again = new Bank(File);
        Assert.Equal(("Ana", 500_000L, "bet"), again.Read(a => (a.Name, a.Money, a.Ledger[^1].Reason)));
        Assert.True(again.Move(long.MaxValue, "jackpot"));
        Assert.False(again.Move(long.MinValue, "all and more"));
        Assert.Equal(long.MaxValue, again.Read(a => a.Money));
        again.StartOver();
        Assert.Equal(("Ana", Account.FreshMoney), new Bank(File).Read(a => (a.Name, a.Money)));
    }

    [Fact]
    public void BrokenSaveIsKeptAsideAndAHalfWrittenOneIsIgnored()
    {
        new Bank(File).Move(5, "gift");
        System.IO.File.WriteAllText(File + ".new", "{ \"Money\": 1");
        Assert.Equal(Account.FreshMoney + 5, new Bank(File).Read(a => a.Money));
        System.IO.File.WriteAllText(File, "{ \"Money\": 1");
        var afresh = new Bank(File);
        Assert.Equal((Account.FreshMoney, true), (afresh.Read(a => a.Money), afresh.IsLost));
        Assert.Equal("{ \"Money\": 1", System.IO.File.ReadAllText(File + ".broken"));
    }

    [Fact]
    public void WhatCannotBeSavedNowIsSavedWithTheNextChange()
    {
        var bank = new Bank(File);
        var inTheWay = Directory.CreateDirectory(File + ".new");
        Assert.True(bank.Move(5, "win"));
        Assert.True(bank.IsUnsaved);
        inTheWay.Delete();
        Assert.True(bank.Move(6, "win"));
        Assert.False(bank.IsUnsaved);
        Assert.Equal(Account.FreshMoney + 11, new Bank(File).Read(a => a.Money));
    }

    [Fact]
    public async Task ManyServersAtOnceLoseNothing()
    {
        var bank = new Bank(File);
        await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Task.Run(() =>
        {
            for (var i = 0; i < 25; i++)
                Assert.True(bank.Move(i % 2 == 0 ? 10 : -9, "spin"));
        })));
        Assert.Equal(Account.FreshMoney + 8 * (13 * 10 - 12 * 9), new Bank(File).Read(a => a.Money));
    }
}
