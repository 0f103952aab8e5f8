namespace Characters;

/// <summary>A bar without a handle, which grows in width and never goes back.</summary>
public class WQ_LoadingPanel : Slot_Base_LoadingPanel
{
    const float FullWidth = 1180, Height = 12;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_imgFill.Object.Size = new Vector2(0, Height);
    }

    public override void SetProcess(float fProcess)
    {
        if (fProcess * FullWidth < m_imgFill.Object.Size.X)
            return;
        m_textProcess.Text = $"{(int)(fProcess * 100)}%";
        m_imgFill.Object.Size = new Vector2(fProcess * FullWidth, Height);
    }
}

public class WQ_SettingPanel : MusicSettingPanel
{
    protected override string MainMusic => nameof(WQ_SoundClip.pepo_main_bgm);
    protected override Vector3 TickPlace => Vector3.Zero;
}

public class WQ_BottomPanel : Slot_Base_BottomPanel
{
    public ClipPlayer m_animMaxBet;

    public override void PlayEffMaxBet() => m_animMaxBet.Play(WQ_AnimState.qw_anim_buttom_max);

    /// <summary>Does nothing, because the spin button keeps this game's look.</summary>
    public override void ChangeSpinSkin(int iSkinId) { }
}

public class WQ_AutoSpinMenu : Slot_Base_AutoSpinMenu;

/// <summary>The rules show the symbols in the equipped character's look.</summary>
public class WQ_RulePanel : Slot_Base_RulePanel
{
    public override void InitPanel()
    {
        base.InitPanel();
        ChangeToModelPic(WQ_PlayerNode.Current.GetModelEquipId());
    }

    public void ChangeToModelPic(int iModelId) => WQ_SymbolImage.ShowAllBelow(Object, iModelId);
}
