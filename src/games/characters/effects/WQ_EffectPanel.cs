namespace Characters;

/// <summary>The character game's templates, the character beside the board, and what shows when symbols land, win and burst.</summary>
public partial class WQ_EffectPanel : OrbEffectPanel
{
    const float SymbolScale = 0.66f, ScatterLandingSeconds = 0.8f;

    /// <summary>In every third round, the character cheers this many seconds after the winning symbols are shown.</summary>
    const float CheerDelay = 0.527f;
    const int RoundsPerCheer = 3;

    public SceneObject m_objModelNode, m_objEffPickNode;

    /// <summary>One for each column, so that the scatters are drawn from left to right.</summary>
    readonly List<SceneObject> m_listScatterNode = [];
    readonly WQ_MainModel m_mainModel = new();
    SceneObject m_objLineWinNum, m_objEffPick;
    Camera m_uiCamera;

    static new WQ_PlayerNode Player => WQ_PlayerNode.Current;

    protected override string WinAnimation => "spirit";

    public override void InitPanel()
    {
        base.InitPanel();
        m_objLine = Load("WQ_Eff_Line", m_objLineNode);
        m_objOffset = Load("WQ_Eff_Offset", m_objOffsetNode);
        m_objLineWinNum = Load("WQ_Eff_LineWinNum", m_objLineWinNumNode);
        m_objEffPick = Load("WQ_Eff_Pick", m_objEffPickNode);
        m_uiCamera = SceneObject.Find("UI_Root/UI Camera").Get<Camera>();
        for (var column = 0; column < Columns; column++)
            m_listScatterNode.Add(new SceneObject($"Column{column}", m_objScatterNode));
        InitOrbs();
        InitFreeGames();
        m_mainModel.InitMainModel(Player.GetModelEquipId(), m_objModelNode);
        m_mainModel.EnterRoomCallModel();
    }

    /// <summary>Does nothing, because this game does not celebrate new levels.</summary>
    public override void InitLeveUp() { }

    public override void PlayMusic(int gameType) =>
        StartMusic(gameType == FreeGame ? WQ_SoundClip.pepo_free_bgm : WQ_SoundClip.pepo_main_bgm);

    public void SetPlayIdleVoice(bool bPlay) => m_mainModel.SetPlayIdleVoice(bPlay);

    /// <summary>Shows the board in the look of the newly equipped character.</summary>
    public void EquipSucCall(int iModelId)
    {
        m_mainModel.ChangeMainModel(iModelId);
        for (var cell = 0; cell < CellCount; cell++)
        {
            IconOf(cell).ResetInfo();
            ReplaceOverlay(cell);
        }
        WQ_ModelRes.ShowPicture(m_rawimgTranPic, WQ_ModelRes.GetTranlPanelPic(iModelId));
        m_transitionStage.SetModel(iModelId);
        m_youWin.SetModelPic(iModelId);
    }

    public void PlayWelcome() => m_mainModel.PlayWelcome();

    public override void PlayScatterAppear(int cell)
    {
        var scatter = AttachScatter(cell);
        if (Player.m_bHandStop)
            return;
        RigmoTool.GetInstance().PlayRigmo(scatter, "appear", false, "idle", true, 0);
        SetOtherWait(ScatterLandingSeconds);
        PlaySound(WQ_SoundClip.pepo_scatter_appear);
    }

    /// <summary>The settlement does not wait for the activity's coins.</summary>
    public override void AllRollStop()
    {
        ControlActCoinFly();
        base.AllRollStop();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (PointerInput.WasReleased && m_objEffPick != null)
            Pool.CreatePoolObject<WQ_Eff_Pick>(m_objEffPick, m_uiCamera.ToWorld(new Vector3(PointerInput.Position, SlotUi.ScreenCentre.Z)));
        m_mainModel.CheckIdleVoice();
    }

    protected override Skeleton AttachScatter(int cell)
    {
        var scatter = base.AttachScatter(cell);
        scatter.Object.SetParent(m_listScatterNode[cell / Rows]);
        scatter.Object.MoveFirst();
        scatter.Set("idle", true);
        return scatter;
    }

    /// <summary>A symbol's template moves to its layer when it is first needed.</summary>
    protected override SceneObject GetNormalSymbolPre(int iIconId)
    {
        var template = WQ_GlobalParams.Resources.GetSymbolRigmo(Player.GetModelEquipId(), iIconId).Object;
        var layer = iIconId switch { Scatter => m_objScatterNode, Orb => m_objBonusNode, _ => m_objSymbolNode };
        if (template.Parent != layer)
        {
            template.SetParent(layer, false);
            template.LocalScale = new Vector3(SymbolScale);
        }
        return template;
    }

    /// <summary>
    /// Plays the effects of winning symbols. The symbols that a help spin removes first have won nothing, so no amount is shown.
    /// </summary>
    protected override void OnWinShown(int symbols)
    {
        PlaySound(WQ_SoundClip.pepo_main_win);
        if ((Player.m_iRoundNum + 1) % RoundsPerCheer == 0)
            Later(CheerDelay, ThreeOffsetCallModel);
        if (Player.m_lRoundWin > 0)
            Pool.CreatePoolObject<WQ_Eff_LineWinNum>(m_objLineWinNum, SlotUi.ScreenCentre).SetLineWinNum(Player.m_lRoundWin);
    }

    protected override void Burst(int cell) =>
        Pool.CreatePoolObject<WQ_Eff_Offset>(m_objOffset, PlaceOf(cell)).Show(Player.m_szLastRoundResult[cell]);

    protected override void OnRemoval()
    {
        if (Player.GetIfUseModelHelp())
            ClearBoardForHelp();
        PlaySound(WQ_SoundClip.pepo_symbol_remove);
    }

    /// <summary>
    /// Whether an activity coin fits on this cell. It also covers the cells below and to the right, so no scatter may be there.
    /// </summary>
    protected override bool CanCarryCoin(int cell)
    {
        var symbols = Player.m_szResult;
        return cell + Rows + 1 < CellCount && symbols[cell] is not (Scatter or Orb)
            && symbols[cell + 1] != Scatter && symbols[cell + Rows] != Scatter && symbols[cell + Rows + 1] != Scatter;
    }

    static WQ_Icon IconOf(int cell) => (WQ_Icon)Player.m_szResultIcon[cell];

    void ThreeOffsetCallModel() => m_mainModel.ThreeOffsetCallModel();

    void ReplaceOverlay(int cell)
    {
        var icon = IconOf(cell);
        if (icon.GetImgScatterEd())
        {
            icon.ClearImgScatter();
            AttachScatter(cell);
        }
        else if (icon.GetImgBonusEd())
        {
            icon.ClearImgBonus();
            AttachOrb(cell);
        }
    }
}
