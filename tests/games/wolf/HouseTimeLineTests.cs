using Slot_Base;
using static Tests.BareTemplates;
using static Wolf.DVNL_GameDefine;

namespace Wolf.Tests;

/// <summary>The director after the last free spin, frame by frame, on templates without pictures.</summary>
public sealed class HouseTimeLineTests : BareGame<DVNL_PlayerNode, DVNL_TableItem, DVNL_GlobalParams>
{
    const int StrawHouse = 20;

    /// <summary>The tolerance: each of up to fifteen steps may end a frame late.</summary>
    const float Lateness = 15 / 60f;

    readonly List<(string What, float When)> heard = [];
    readonly DVNL_EffectPanel director = new SceneObject("Effects").Add<DVNL_EffectPanel>();

    public HouseTimeLineTests()
    {
        for (var cell = 0; cell < CellCount; cell++)
            player.m_szResultIcon[cell] = new SceneObject("Icon").Add<DVNL_Icon>();
        Fill(director);
        for (var key = 0; key <= 22; key++)
            Load<Skeleton>($"Dvnl_Eff_Symbol_{key}");
        foreach (var name in (string[])["Dvnl_Eff_Line", "Dvnl_Eff_GetFreeAgain", "Slot_Base_Eff_FiveOfKind_H"])
            Load<Image>(name);
        Load<DVNL_Eff_Mask>("Dvnl_Eff_Mask");
        Load<DVNL_Eff_NearWin>("Dvnl_Eff_Nearwin");
        Load<DVNL_Eff_WolfBlow>("Dvnl_Eff_Blow");
        Load<DVNL_Eff_GetFree>("Dvnl_Eff_GetFree");
        Load<DVNL_Eff_YouWin>("Dvnl_Eff_YouWin");
        Load<DVNL_Eff_GetJP>("Dvnl_Eff_GetJp");
        var number = Load<DVNL_Eff_BonusNum>("Dvnl_Eff_BonusNum");
        number.Object.Add<ClipPlayer>();
        number.m_fontBonusNum = new Font[Brick];
        director.InitPanel();
    }

    protected override void Hear(string message, object content) => heard.Add(($"{message} {content}", Time.Now));

    [Theory]
    [InlineData(8, "AddGridWin 30", 19.7f, 22.7f)]
    [InlineData(2500, "AddGridWin 5000", 22.7f, 35.7f)]
    public void TwoStrawHousesOneOfWoodAndOneOfBrick(float brickMultiple, string brickWin, float brickPaid, float summary)
    {
        (player.iGameType, player.m_lBonusGrandInitValue) = (FreeGame, [5000]);
        ((int[])[Straw, Straw, Wood, Brick]).CopyTo(player.m_szGridLevel, 0);
        ((long[])[10, 10, 20, 30]).CopyTo(player.m_szGridMoney, 0);
        player.m_szGridMultiple[3] = brickMultiple;
        director.AllRollStop();

        var start = PlayUntil(() => SceneObject.Find($"Dvnl_Eff_Symbol_{StrawHouse}0") != null);
        heard.Add(("wolf", PlayUntil(() => SlotAssets.Find("Dvnl_Eff_Blow").Active)));
        heard.Add(("summary", PlayUntil(() => SlotAssets.Find("Dvnl_Eff_YouWin").Active)));

        (string What, float When)[] expected =
        [
            ("wolf", 2.8f), ("AddGridWin 10", 7.3f), ("AddGridWin 10", 7.5f), ("AddGridWin 20", 13.3f),
            ("ShakePanel 2.8", 17.9f), (brickWin, brickPaid), ("summary", summary),
        ];
        Assert.Equal(expected.Select(step => step.What), heard.Select(step => step.What));
        Assert.All(expected.Zip(heard), pair => Assert.InRange(pair.Second.When - start - pair.First.When, -0.02f, Lateness));
    }

    static float PlayUntil(Func<bool> done)
    {
        for (var frame = 0; !done(); frame++)
        {
            Assert.True(frame < 60 * 60, "The director has stalled");
            Loop.Step(1 / 60f);
        }
        return Time.Now;
    }
}
