/*
 * Ends a spin on a panel without a scene and checks the total given to the big win check, and that
 * only the main game announces its win.
 */
using Slot_Base;

namespace Thunder.Tests;

public sealed class SpinEndTests : BareThunder
{
    /// <summary>No cell carries an orb here, so there is nothing to fly, and the spin must end all the same.</summary>
    [Theory]
    [InlineData(CascadeDefine.MainGame, 0, 0, 1_000)]
    [InlineData(CascadeDefine.MainGame, 12, 0, 12_000)]
    [InlineData(CascadeDefine.FreeGame, 0, 30, 1_000)]
    [InlineData(CascadeDefine.FreeGame, 12, 30, 30_000)]
    public void TheBigWinCheckGetsTheSpinsTotal(int gameType, int orbs, int gathered, long total)
    {
        Array.Fill(player.m_szResultIcon, new SceneObject("Cell").Add<Torvax_Icon>());
        player.iGameType = gameType;
        player.m_lSpinWin = 1_000;
        player.m_iSpinMultiple = orbs;
        player.m_iFreeGameMultiple = gathered;

        var effects = new SceneObject("Effects").Add<WatchedPanel>();
        effects.AllRollStop();

        Assert.Equal(total, effects.Total);
        Assert.Equal(gameType == CascadeDefine.MainGame, heard.Contains("MainGameSpinWin"));
    }

    sealed class WatchedPanel : Torvax_EffectPanel
    {
        /// <summary>
        /// Stays null if the check is never called, which differs from a total of 0.
        /// </summary>
        public long? Total;

        public override void CheckPlayBigWin(long lBigWinNum) => Total = lBigWinNum;
    }
}
