/*
 * Receives the scene's messages and hands each to the first group of handlers that knows its key.
 * HandleInsideMsg asks the groups in a fixed order, and the base class gets only what none of them
 * took. The panel fields are filled by YR_GameScene.PlacePanels, while the constructor creates the
 * 3D stage, so both must have run before messages reach the panels. State that outlives a message
 * is mostly kept on the player node, read through Player.
 */
using MobrixCommon.Net.Interface;
using static PelmaRosk.YR_FactoryMessage;
using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>
/// Turns the scene's messages into calls on the board, the effects, the bars and the stage. The command has seen each message before.
/// This file has the panels and the messages that only concern their looks.
/// </summary>
public partial class YR_GameLogicMediator : SlotGameMediator
{
    /// <summary>
    /// Set at the end of the constructor, and only if the stage's root was found.
    /// </summary>
    static YR_GameLogicMediator yr_instance;

    public YR_GameContain gameContain;
    public YR_EffectPanel m_effectPanel;
    public YR_HighEffectPanel m_highEffectPanel;
    public YR_BGPanel m_bgPanel;
    public YR_GamePanel m_gamePanel;
    public YR_CGPanel m_cgPanel;
    public YR_ExitCgTip m_exitCgTip;

    /// <summary>Black bars beside the scenery. They are hidden during the treasure hunt, whose board is wider.</summary>
    public SceneObject SideMask;

    /// <summary>The speed panel, which only a developer's scene has.</summary>
    public YR_SetSpeedPanel m_setSpeedPanel;

    public YR_GameLogicMediator()
    {
        var root = SceneObject.Find("3D_Root");
        if (root == null)
        {
            Log.Error("Find 3D_Root is null");
            // Leaves gameContain null and the instance unset, so Monsters and CameraRig can't be
            // used after this.
            return;
        }
        gameContain = root.Add<YR_GameContain>();
        yr_instance = this;
    }

    protected override Slot_Base_EffectPanel EffectPanel => m_effectPanel;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    /// <summary>
    /// The cast holds because PlacePanels stores a YR_TopPanel in the base's field.
    /// </summary>
    YR_TopPanel TopBar => (YR_TopPanel)m_topPanel;
    YR_MonsterController Monsters => gameContain.m_pMonsterController;
    YR_CameraController CameraRig => gameContain.m_pCameraController;
    /// <summary>
    /// Read through the effect panel, which therefore has to be placed before the first use.
    /// </summary>
    YR_FreeLeoController Leo => m_effectPanel.GetFreeLeoController;

    /// <summary>
    /// Doesn't create the mediator: without one it logs an error and returns null, which the caller
    /// has to expect.
    /// </summary>
    public static new YR_GameLogicMediator GetInstance()
    {
        if (yr_instance == null)
            Log.Error("YR_GameLogicMediator not is new");
        return yr_instance;
    }

    public YR_MonsterController GetMonster() => Monsters;
    public YR_EnvironmentController GetEnviroment() => gameContain.m_pEnvironment;
    public YR_CameraController Ge3DtCamera() => CameraRig;
    public void PlayScatterPayAnim() => m_effectPanel.PlayScatterPayState();
    public void PlayBottomPanelTips() => m_bottomPanel.ShowTips(0);
    public void RefreshFreeTimes() => m_bottomPanel.RefreshFreeTimes();

    protected override void OnEntryNotice() => HandleNetInitGame();
    protected override void OnResultNotice() => HandleNetGameInfoNotice();

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // The || stops at the first handler that returns true, so a key known to two groups
        // reaches only the earlier one. A new handler must return false for foreign keys, or it
        // would hide them from the groups after it and from the base.
        var isHandled = HandleSpinMsg(strMsgType, msgContent)
            || HandleBattleMsg(strMsgType, msgContent)
            || HandleStageMsg(strMsgType, msgContent)
            || HandlePrizeMsg(strMsgType, msgContent)
            || HandleVideoMsg(strMsgType, msgContent)
            || HandleLookMsg(strMsgType, msgContent);
        if (!isHandled)
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    /// <summary>
    /// Both overrides are empty on purpose of the task messages having no effect in this game.
    /// </summary>
    public override void CallBackHandleActGameBaseTaskInfo(byte[] pMsg) { }
    public override void CallBackHandleActGameBaseTaskTips(int iState, string szGameClientTips) { }

    bool HandleLookMsg(string key, object content)
    {
        switch (key)
        {
            case SocketStatusInfo.LinkSuccess: gameContain.InitGameInfo(); break;
            case CHANGEQUALITY: ChangeQuality((int)content); break;
            case ShowSetting: Post(SHOWSETTINGPANEL); break;
            case ShowRule: Post(SHOWRULEPANEL); break;
            // Without the panel the condition fails and the message goes on to the base as not
            // handled.
            case SetSpeedShow when m_setSpeedPanel != null: m_setSpeedPanel.ShowUI(true, 0, null); break;
            case SetAllIconAnim: m_gamePanel.SetAllIconAnim((string)content); break;
            case SetGamePanelBg: m_gamePanel.SetMainBg(); break;
            case ShowGameMask: m_gamePanel.SetMaskBg((bool)content); break;
            case InitVoiceState: Player.m_iVoiceState = 0; break;
            case YR_GameDefine.QuitGame: QuitGame(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// Sets the shared level first and then passes it to the parts that keep their own. The
    /// settings panel's InitPanel already sends such a message, so stage and effect panels must
    /// exist by then.
    /// </summary>
    void ChangeQuality(int level)
    {
        YR_GlobalParams.SetQuality(level);
        gameContain.m_pHeroController.SetQuality(level);
        Monsters.SetQuality(level);
        m_effectPanel.SetQuality(level);
        m_highEffectPanel.SetQuality(level);
    }

    /// <summary>The content of a message with two values.</summary>
    static (TFirst, TSecond) Pair<TFirst, TSecond>(object content)
    {
        // Unboxing needs the exact type: a long posted as an int would throw here, as would an
        // array with fewer than two values.
        var values = (object[])content;
        return ((TFirst)values[0], (TSecond)values[1]);
    }
}
