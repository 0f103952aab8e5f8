namespace PelmaRosk;

/// <summary>The treasure box of the free games. It shows the multiplier, and fills in four stages as that grows.</summary>
public class YR_AnimFreeTreasureEven : Script
{
    const int FirstStageWithBanner = 3;

    /// <summary>The animations of stages 1 to 4: reaching it, taking a hit in it, and resting.</summary>
    static readonly (string Reach, string Collect, string Loop)[] stages =
    [
        ("idle1", "idle1", "idle1_loop"),
        ("idle2", "idle2_shouji", "idle2_loop"),
        ("idle3", "idle3_shouji", "idle3_loop"),
        ("idle4", "idle4_shouji", "idle4_loop"),
    ];

    public Text m_textFreeBet;
    public Skeleton m_saTreasure;
    public SceneObject m_objNumEff;
    public ClipPlayer m_animBox;

    /// <summary>The stage on show (0 before the first), and the multiplier last shown.</summary>
    int m_iBoxState, m_iCurMul;

    static YR_PlayerNode m_playerNode => YR_PlayerNode.Current;

    public void InitBoxAnim() => RigmoTool.GetInstance().StopPlayRigmo(m_saTreasure);

    public void Showup()
    {
        m_objNumEff.Active = false;
        m_iBoxState = 0;
        m_animBox.Play("YR_Eff_Free_Box_appear");
    }

    public void SetTreasureSpinAnim(int stage)
    {
        var isNew = stage != m_iBoxState;
        m_iBoxState = stage;
        if (stage < 1 || stage > stages.Length)
            return;
        var (reach, collect, rest) = stages[stage - 1];
        RigmoTool.GetInstance().PlayRigmo(m_saTreasure, isNew ? reach : collect, false, rest, true, 0);
        if (isNew && stage >= FirstStageWithBanner)
            SlotUi.Post(SetFreeCombo, m_playerNode.m_iLastFreeMul);
    }

    public void SetFreeBet(bool bShow)
    {
        var multiplier = bShow ? m_playerNode.m_iLastFreeMul : 0;
        m_textFreeBet.Text = multiplier == 0 ? "" : $"x{multiplier}";
        if (multiplier == 0 || multiplier == m_iCurMul)
            return;
        m_iCurMul = multiplier;
        ShowNumEff();
        if (multiplier == m_playerNode.m_iFreeBoxState[0])
            SlotUi.Post(SetFreeCombo, multiplier);
    }

    public void ShowNumEff() => m_objNumEff.Replay();
}
