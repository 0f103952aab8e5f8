/*
 * Checks four separate things: the choice of the update level, the award arithmetic at login, the
 * move of a stored password and the encryption of the test zip. Every test gets a fresh temporary
 * folder, which is also the application's data folder and is deleted afterwards.
 */
using Engine;
using ICSharpCode.SharpZipLib.Zip;
using ProjectBase.Common.Net.Msg;

namespace Sample.Tests;

public sealed class SampleTests : IDisposable
{
    readonly string folder = App.DataFolder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// The texts 1.01 and 1.00 compare as 101 and 100. Both ends matter: 101 equals the newest and
    /// needs nothing, 100 equals the oldest and takes the server's level, 99 is forced.
    /// </summary>
    [Theory]
    [InlineData(101, LoginLogicCommand.UpToDate)]
    [InlineData(100, LoginLogicCommand.UpdateOffered)]
    [InlineData(99, LoginLogicCommand.UpdateForced)]
    public void OnlyBetweenTheOldestAndTheNewestVersionDoesTheServersLevelCount(int own, int level) =>
        Assert.Equal(level,
            LoginLogicCommand.UpdateLevel(own, new() { szNowVersionNum = "1.01", szNowVersionNumLast = "1.00", iUpdateLev = 1 }));

    /// <summary>
    /// The first award comes off only with login type 0, flag 1 and an award above zero: 1000 - 300
    /// = 700. Otherwise the other award does: 1000 - 500 = 500.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 300, 700)]
    [InlineData(0, 1, 0, 500)]
    [InlineData(2, 1, 300, 500)]
    [InlineData(0, 0, 300, 500)]
    public void OneOfTheLoginsAwardsIsTakenOffTheMoney(int loginType, int flags, int firstAward, long money)
    {
        var player = new LG_PlayerNode();
        player.Take(new UserLoginResDef
        {
            szMoney = "1000", iLoginType = loginType, iLoginFlagOne = flags,
            iFBLoginAward = firstAward, iExAwardMoney = 500, iRemainReliefTimes = 3,
        });
        Assert.Equal(money, player.iMoney);
        // The cast reads the base class's own member of the same name, which stays 0 while the
        // derived one gets 3.
        Assert.Equal((3, 0), (player.iRemainReliefTimes, ((ProjectBase.Factory.FactoryPlayerNode)player).iRemainReliefTimes));
    }

    [Fact]
    public void APasswordInThePlainPreferencesMovesToTheEncryptedStore()
    {
        Prefs.Open(Path.Combine(folder, "prefs"));
        MobrixCommon.Util.Tools.SetSDResPath(folder + "/");
        Prefs.SetText("account_password", "sesame");
        Prefs.Save();
        new LG_GlobalParams().SaveUserLoginInfo();
        Assert.Equal("sesame", new LG_GlobalParams().GetLocalUserLoginInfo().szAccountPassword);
        Assert.All(Directory.GetFiles(folder, "*", SearchOption.AllDirectories),
            file => Assert.DoesNotContain("sesame", File.ReadAllText(file)));
    }

    [Fact]
    public void TheTestZipOpensOnlyWithItsPassword()
    {
        foreach (var name in new[] { "common/a", "game/deep/b", "lobby/c", "StreamingAssets", "StreamingAssets.manifest" })
            SafeFile.Write(Path.Combine(folder, name), [1, 2, 3]);
        TestZipFile.Compress(folder, "abc");
        using var zip = new ZipFile(Path.Combine(folder, "StreamingAssets.zip"));
        var entry = zip.GetEntry("game/deep/b");
        Assert.Throws<ZipException>(() => zip.GetInputStream(entry));
        zip.Password = "abc";
        // Five entries for five files: the archive lies in the folder it packs but does not hold
        // itself.
        Assert.Equal((5, 1), (zip.Count, zip.GetInputStream(entry).ReadByte()));
    }
}
