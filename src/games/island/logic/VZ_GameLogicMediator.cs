/*
 * Receives the game's internal and network messages and holds what the handlers share: the panels,
 * the 3D scene and short ways to open, close, warn and ask. HandleInsideMsg offers a message to
 * the spin, island, fishing and raid handlers in turn, then tries the panel messages, and leaves
 * the rest to the base class. HandleNetMsg picks the server messages that change the view. The
 * constructor must find the scene root before GetInstance can return the mediator, and the panel
 * fields must be set before messages arrive.
 */
using ProjectBase.Game.SCommon.Logic;
using ProjectBase.Game.SCommon.Msg;
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_GameDefine;
using static S_GameDefine;

namespace GameLogic.Corvessa.View.Mediator;

/// <summary>
/// Turns messages into calls on the panels, areas and sounds; the command has handled each message before. A sequence moves on
/// when an effect or an actor posts the message of its next step. Of the shared slot mediator it uses the way back to the host.
/// </summary>
public sealed partial class VZ_GameLogicMediator : S_GameLogicMediator
{
    /// <summary>
    /// The depth at which Open shows a panel. Effects are shown with 0.
    /// </summary>
    const int PanelDepth = 20;

    static VZ_GameLogicMediator gameLogicMediator;

    /// <summary>
    /// The handlers use these panels without a null check, so they must be assigned before the
    /// first message is handled.
    /// </summary>
    public VZ_TopPanel topPanel;
    public VZ_GamePanel gamePanel;
    public VZ_GuidePanel guidePanel;
    public VZ_AttackPanel attackPanel;
    public VZ_StolePanel stolePanel;
    public VZ_TargetPanel targetPanel;
    public VZ_NewsPanel newsPanel;
    public VZ_RankPanel rankPanel;
    public VZ_RulePanel rulePanel;
    public VZ_ShopPanel shopPanel;
    public VZ_MapPanel mapPanel;
    public VZ_SettingPanel settingPanel;
    public VZ_EffectPanel effectPanel;
    public VZ_BullPanel bullPanel;

    readonly VZ_GameContain gameContain;

    public VZ_GameLogicMediator()
    {
        var root = SceneObject.Find("3D_Root");
        if (root == null)
        {
            Log.Error("Find 3D_Root is null");
            // Without the scene root gameContain stays null and the instance is not registered, so
            // GetInstance does not return this object.
            return;
        }
        gameContain = root.Add<VZ_GameContain>();
        gameLogicMediator = this;
    }

    /// <summary>
    /// These four look up their target on each use, so they follow a change of the panel or the
    /// scene, but they fail while gamePanel or gameContain is null.
    /// </summary>
    VZ_SlotGame Machine => gamePanel.slotGame;
    VZ_ForgingGame ForgingView => gamePanel.forgingGame;
    VZ_ForgingContain BuildArea => gameContain.GetForgingContain();
    VZ_ForgingBuild IslandModel => BuildArea.GetForgingBuild();

    /// <summary>
    /// Between rounds: a new spin, the map or a panel may be asked for. Clicks at other times are
    /// mostly refused with a tip or ignored.
    /// </summary>
    static bool IsIdle => Player.pGameStatus == S_GameStatus.Idle;

    public static new VZ_GameLogicMediator GetInstance()
    {
        // Logs the missing instance but still returns null, so a caller has to expect that.
        if (gameLogicMediator == null)
            Log.Error("VZ_GameLogicMediator not is new");
        return gameLogicMediator;
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // The first handler that returns true ends the search, because || skips the rest. A
        // message name must therefore be claimed by one handler alone, or the later one would not
        // see it.
        var isHandled = HandleSpinMsg(strMsgType, msgContent)
            || HandleIslandMsg(strMsgType, msgContent)
            || HandleFishingMsg(strMsgType, msgContent)
            || HandleRaidMsg(strMsgType, msgContent);
        if (isHandled)
            return;
        switch (strMsgType)
        {
            case OPEN_PANEL: DoOpenPanel((string)msgContent); break;
            case CLOSE_MENU: topPanel.CloseMenu(); break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        // The command gives the link up when a message cannot be played; nothing of such a message is shown.
        switch (iMsgType)
        {
            // If the link is lost, the condition fails and the message falls to the base class in
            // the default branch. The notice of raids by others has no such condition and is
            // handled in any case.
            case VZ_FactoryMessage.BASE_INFO_NOTICE_MSG when !Player.LinkLost: HandleBaseInfoNotice(); break;
            case VZ_FactoryMessage.GAME_INFO_NOTICE_MSG when !Player.LinkLost: HandleGameInfoNotice(); break;
            case VZ_FactoryMessage.GAME_FORGING_RES_MSG when !Player.LinkLost: HandleGameForgingRes(pMsg); break;
            case VZ_FactoryMessage.GAME_STEAL_ATTACK_NOTICE_MSG: HandleGameStealAttackNotice(pMsg); break;
            // Before the first base info has set up the panels, the player info goes to the base
            // class and no balance is drawn.
            case S_FactoryMessage.GAME_PLAYER_INFO_MSG when hasEntered: ShowBalance(); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    /// <summary>This game has no button for the hall's activity.</summary>
    public override void CallBackHandleActGameBaseTaskInfo(byte[] pMsg) { }

    void ShowEffect(VZ_EffectPanel.EFFECT effect) => effectPanel.ShowUI(true, 0, effect);

    /// <summary>
    /// The panel gets an array here, with the effect first and its argument second, but the bare
    /// effect in the method above. A null argument still makes an array of two, as the attack cut
    /// needs.
    /// </summary>
    void ShowEffect(VZ_EffectPanel.EFFECT effect, object argument) => effectPanel.ShowUI(true, 0, new[] { effect, argument });

    static void Open(BasePanel panel, object content = null) => panel.ShowUI(true, PanelDepth, content);

    static void Close(BasePanel panel) => panel.ShowUI(false, 0, null);

    static void Warn([ContentName("text")] string key, string usual) =>
        CMsgBox.ShareMsgBox().Show(GlobeText.GetGameText(key, usual), MsgBoxType.MESSAGE_WORNING);

    /// <summary>
    /// Runs the given handler when the player confirms. The handlers passed here mostly post a
    /// message, so the answer goes through the same path as a click.
    /// </summary>
    static void Ask(string text, SEL_MenuHandler confirm) =>
        CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_ASK, confirm, bWithCloseBtn: true);
}
