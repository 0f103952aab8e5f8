using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>
/// A column of <see cref="CascadeIcon"/>s with the player's board. It sends a message when a scatter or an orb has landed for the
/// first time.
/// </summary>
public abstract class CascadeRoller : FallingReel
{
    static CascadePlayerNode Player => GDUtil.MyPlay<CascadePlayerNode>();

    protected override bool IsRemoved(int cell) => Player.WasRemoved(cell);

    protected override void Assign(FallingCell icon, int cell)
    {
        var player = Player;
        player.m_szResultIcon[cell] = (CascadeIcon)icon;
        if (!icon.GetSetInfoState())
            player.m_szResultIcon[cell].SetInfo(player.m_szResult[cell], player.m_szPosItems[cell]);
    }

    protected override void OnLand(int height) => CheckPlayScatterOrBonus(height);

    protected override void CheckReferencePos(FallingCell icon)
    {
        ((CascadeIcon)icon).SetPosByReference1();
        ((CascadeIcon)icon).SetPosByReference2();
    }

    void CheckPlayScatterOrBonus(int height)
    {
        var cell = GetResultIndex(height);
        var icon = Player.m_szResultIcon[cell];
        if (Player.m_szResult[cell] == Scatter && !icon.GetImgScatterEd())
            InsideMsgUtil.SendInsideMsg(PLAYSCATTERAPPEAR, cell);
        else if (Player.HasOrb(cell) && !icon.GetImgBonusEd())
            InsideMsgUtil.SendInsideMsg(PLAYBONUSAPPEAR, cell);
    }
}
