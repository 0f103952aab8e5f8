/*
 * Shows the board's surroundings for the current character and game type. ShowArea asks for the
 * equipped character's backgrounds and ChangeToModelBg swaps them in, remembering the shown pair
 * so that the next change can hide it. The free games' multiplier is a running sum kept beside its
 * text, and the animation quality is remembered so that it can be played again.
 */
namespace Characters;

/// <summary>The board before the equipped character's background, and the free games' multiplier.</summary>
public class WQ_MainPanel : FallingBoard
{
    static readonly WQ_AnimState[] qualityStates =
        [WQ_AnimState.qw_anim_lowquality, WQ_AnimState.qw_anim_midquality, WQ_AnimState.qw_anim_highquality];

    /// <summary>These hold the still background and the moving one.</summary>
    public SceneObject m_objBgPar, m_objBgRigmoPar;
    public SceneObject m_objFreeGameExtra;
    public Text m_textFreeGameMultiple;
    public ClipPlayer m_animFreeGameMultiple;

    /// <summary>The template of the flash on the growing multiplier.</summary>
    public SceneObject m_objEffMul;
    public StateMachine m_aniQuality;

    SceneObject m_objCurGameBg, m_objCurGameBgRigmo;
    int m_iFreeTotalMultiple;
    WQ_AnimState qualityState = WQ_AnimState.qw_anim_midquality;

    public override void InitPanel()
    {
        // The template stays hidden; SetFreeTotalMultiple shows pooled objects made from it.
        m_objEffMul.Active = false;
        ResetFreeTotalMultiple();
        base.InitPanel();
        SlotUi.Post(TranTextMulPos2, m_textFreeGameMultiple.Object);
    }

    public void ChangeToMainGameBg() => ShowArea(MainGame);
    public void ChangeToFreeGameBg() => ShowArea(FreeGame);

    public void ChangeToModelBg(int iModelId, int iGameType)
    {
        // Without a still background nothing changes; a missing moving one only leaves that layer
        // empty.
        var background = WQ_ModelRes.GetGameBg(iModelId, iGameType);
        if (background == null)
            return;
        Swap(ref m_objCurGameBg, background, m_objBgPar);
        Swap(ref m_objCurGameBgRigmo, WQ_ModelRes.GetGameBgRigmo(iModelId, iGameType), m_objBgRigmoPar);
    }

    public void ResetFreeTotalMultiple()
    {
        // The sum starts at 0 though the text reads 1x, so a first multiplier of 3 shows 3x, not
        // 4x.
        m_iFreeTotalMultiple = 0;
        m_textFreeGameMultiple.Text = "1x";
    }

    /// <summary>Adds to the multiplier.</summary>
    public void SetFreeTotalMultiple(int iMultiple)
    {
        // Values below 1 leave sum, text, animation and sound untouched.
        if (iMultiple < 1)
            return;
        m_iFreeTotalMultiple += iMultiple;
        m_textFreeGameMultiple.Text = $"{m_iFreeTotalMultiple}x";
        m_animFreeGameMultiple.Play(WQ_AnimState.qw_anim_tip_add);
        ScenodePoolContain.GetInstance().CreatePoolObject<PooledEffect>(m_objEffMul, m_objEffMul.Position);
        PlaySound(WQ_SoundClip.pepo_bonus_highlight);
    }

    public void ChangeQuality(int iQuality)
    {
        // Valid are 0 to 2, from low to high; anything else keeps the last quality.
        if (iQuality < 0 || iQuality >= qualityStates.Length)
            return;
        qualityState = qualityStates[iQuality];
        m_aniQuality.Play(qualityState);
    }

    /// <summary>An animator starts afresh when it is shown again, as after the treasure hunt.</summary>
    protected override void OnShow() => m_aniQuality.Play(qualityState);

    static void Swap(ref SceneObject shown, SceneObject next, SceneObject parent)
    {
        // On the first change nothing has been shown yet, so shown is null here.
        WQ_GlobalParams.SetActive(shown, false);
        shown = next;
        if (next != null)
            TransformUtil.setChildParent(parent, next, false);
    }

    void ShowArea(int gameType)
    {
        ChangeToModelBg(WQ_PlayerNode.Current.GetModelEquipId(), gameType);
        m_objFreeGameExtra.Active = gameType == FreeGame;
    }
}
