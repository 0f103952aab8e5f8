using static PelmaRosk.YR_GameDefine.EffectType;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>The free games: their award, the treasure box, and the lightning of Leo's sword.</summary>
public partial class YR_EffectPanel
{
    const float ScatterPaySeconds = 4, PaylineDelay = 1.2f, LightningSeconds = 2;

    /// <summary>The summary comes after this part of Leo's last cheer.</summary>
    const float CheerShare = 0.7f;

    /// <summary>
    /// How far the lightning is moved from its block towards the board's middle. Blocks beyond this x need the larger shift.
    /// </summary>
    const float OuterBlockX = 112, OuterShift = 60, InnerShift = 30;

    /// <summary>From the box's origin to its opening.</summary>
    static readonly Vector3 treasureMouth = new(0, 80, 0);

    /// <summary>Marks the block that lightning will clear; null when there is none.</summary>
    SceneObject m_goFreePayline;

    public void PlayGetFree() => Run(PlayGetFreeAnim());

    public void PlayScatterPayState()
    {
        LoopScatters(IconAnim.pay);
        if (!FindAction(PlayScatterIdle))
            SetNextAction(PlayScatterIdle, ScatterPaySeconds);
    }

    public static void LoopScatters(IconAnim animation)
    {
        foreach (var icon in Player.m_pResultIcon.Where(icon => icon.m_iIconId == ScatterId))
            icon.SetSpinAnim(animation.ToString(), true);
    }

    /// <summary>Marks a block, given column by column, and asks for the board behind it. Its answer sets Leo off.</summary>
    public void PlayFreeEliminate(Vector3[] positions)
    {
        var middle = new Vector3((positions[0].X + positions[2].X) / 2, (positions[0].Y + positions[1].Y) / 2, positions[0].Z);
        m_goFreePayline = EffectPool.Take(nameof(YR_Eff_Free_payline), m_transAttackNode, middle);
        Later(PaylineDelay, ShowPayline);
        Post(YR_GameDefine.CheckReqNextSpin);
    }

    public void FreeEliminate() => Run(PlayFreeEliminateAnim());

    public void SetFreeBoxState(bool open)
    {
        Show(open, m_pTreasure);
        if (!open)
            return;
        m_pTreasure.InitBoxAnim();
        m_pTreasure.Showup();
        SetTreasureSpinAnim();
    }

    public void SetTreasureSpinAnim()
    {
        var (multiplier, stages) = (Player.m_iLastFreeMul, Player.m_iFreeBoxState);
        var level = multiplier switch
        {
            0 => 1,
            _ when multiplier < stages[1] => 2,
            _ when multiplier < stages[2] => 3,
            _ => 4,
        };
        SetFreeBoxBet(true);
        m_pTreasure.SetTreasureSpinAnim(level);
    }

    public Vector3 GetTreasurePos() => m_pTreasure.Object.Position + treasureMouth;
    public void InitFreeBox() => m_pTreasure.SetTreasureSpinAnim(1);
    public void SetFreeCombo(int multiplier) => m_pFreeCombo.Play(multiplier);
    public void SetFreeBoxBet(bool show) => m_pTreasure.SetFreeBet(show);

    public void PlayFreeYouWinBefor()
    {
        const string Cheer = nameof(LeoAnimName.xiaochu02);
        Post(SetFreeLeoAnim, Cheer);
        SetNextAction(ShowYouWiin, CheerShare * m_pFreeGameCtr.GetAnimTime(Cheer));
    }

    void ShowYouWiin()
    {
        Post(PlayYouWin);
        Show(false, m_pFreeGameCtr);
    }

    void PlayScatterIdle() => LoopScatters(IconAnim.idle);

    /// <summary>
    /// Announces the free games. After a jackpot the scatters are not celebrated again, since that happened while the boss fell.
    /// </summary>
    IEnumerator<Wait> PlayGetFreeAnim()
    {
        if (m_pGetFree.Object.Active)
            yield break;
        PlaySound(YR_SoundClip.yr_free_start);
        Post(SetIsInGetFree, true);
        if (Player.m_lJpValue == 0)
        {
            PlayScatterPayState();
            yield return Wait.Seconds(ScatterPaySeconds);
        }
        m_pGetFree.SetFreeNum(Player.iFreeTimes);
        Post(InitCamPos, 0);
        Post(SetMainOrFree);
        m_pGetFree.PlayGetFree();
        SetFreeBoxBet(false);
    }

    void ShowPayline()
    {
        m_goFreePayline.Active = true;
        PlaySound(YR_SoundClip.yr_free_rod);
    }

    IEnumerator<Wait> PlayFreeEliminateAnim()
    {
        var block = m_goFreePayline.LocalPosition;
        var shift = (Math.Abs(block.X) > OuterBlockX ? OuterShift : InnerShift) * (block.X < 0 ? 1 : -1);
        ShowStrike(YR_Eff_Free_shandain, block with { X = block.X + shift });
        ShowStrike(YR_Eff_Free_baodian, block);
        ShowStrike(YR_Eff_Free_daoguang, Vector3.Zero);
        yield return Wait.Seconds(LightningSeconds);
        EffectPool.Return(m_goFreePayline);
        m_goFreePayline = null;
        Post(EliminateItem, true);
    }

    void ShowStrike(EffectType type, Vector3 local) =>
        EffectPool.Show(type, m_transAttackNode, m_transAttackNode.ToWorld(local), LightningSeconds);
}
