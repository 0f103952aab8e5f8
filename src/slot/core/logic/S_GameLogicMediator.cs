/*
 * Passes messages on to the shared panels and shows what the command has already stored in the
 * player's data. HandleInsideMsg handles the scene's messages, and HandleNetMsg adds a refresh of
 * the balance after the base class has run. Server notices about kick-outs and activities arrive
 * through their own overrides, and activity data goes to Slot_Base_ActInfo before the button is
 * created. The bottom panel must be set before bets, wins or stopped reels are reported, since
 * those handlers use it without a null check.
 */
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Logic.VO;
using ProjectBase.Game.SCommon.Msg;
using Slot_Base;
using static S_GameDefine;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>Holds and controls the panels that all slot games share. Each message has already been processed by the command.</summary>
public partial class S_GameLogicMediator : BaseGameLogicMediator
{
    /// <summary>The server's text when it kicks a player out for a speed that he may not use.</summary>
    const string RuleBreach = "Operasi tidak sesuai dengan aturan permainan, silakan login ulang!";
    /// <summary>
    /// An address must be longer than this: 4 characters are rejected and 5 are accepted.
    /// </summary>
    const int ShortestUrl = 4;

    static S_GameLogicMediator ms_instance;

    /// <summary>
    /// ShowNewBalance accepts a missing or inactive top panel, but ShowTopTip needs one.
    /// </summary>
    public Slot_Base_TopPanel m_topPanel;
    public Slot_Base_BullPanel m_bullPanel;
    public Slot_Base_RulePanel m_rulePanel;
    public Slot_Base_ShopPanel m_shopPanel;
    public Slot_Base_BottomPanel m_bottomPanel;
    public Slot_Base_ShopChannelPanel m_shopChannelPanel;
    public Slot_Base_BetLimitPanel m_betLimitPanel;
    /// <summary>
    /// May be null. CheckLimitGift then reports no offer, and the shop opens directly.
    /// </summary>
    public Slot_Base_LimitGiftPanel m_limitGiftPanel;

    public S_PlayerNode m_playerNode => GDUtil.MyPlay<S_PlayerNode>();
    public S_TableItem m_table => GDUtil.TableItem<S_TableItem>();
    public S_GlobalParams m_global => GDUtil.GlobalParams<S_GlobalParams>();

    static MobrixUserLoginDataDef Login => GlobeData.GetInstance().GetMobrixUserLoginData();

    /// <summary>A separate instance, not the game's mediator. It only holds the bet-limit panel.</summary>
    public static S_GameLogicMediator GetInstance() => ms_instance ??= new();

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case "qualityAnalyze": SetQualityAnalyze(); break;
            case CHANGEBET: ChangeBet(); break;
            case SHOWBETUNLOCKTIP: ShowBetUnlockTip(); break;
            case SHOWSHOPPANEL: HandleInsideShowShopPanel(); break;
            case "buySucc": HandleInsideBuySuccess(msgContent); break;
            // Content that is null or not a bool counts as false.
            case PLAYWININFO: PlayWinInfo(msgContent is true); break;
            case ENTERROOM: EnterRoom(); break;
            // Closing the box calls QuitGame. Content that is not a text gives an empty box, so
            // the way out remains.
            case "netStatusError": CMsgBox.ShareMsgBox().Show(msgContent as string ?? "", MsgBoxType.MESSAGE_WORNING, QuitGame); break;
            case ShowTipMask: ShowTopTip(); break;
            case ALLROLLSTOP: AllRollStop(); break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
        // This message follows a purchase. The amount in the purchase's own message may be older than the last spin.
        if (iMsgType == S_FactoryMessage.GAME_PLAYER_INFO_MSG)
            ShowNewBalance();
    }

    public virtual void ChangeBet() => m_bottomPanel.RefreshBetNum();
    public virtual void PlayWinInfo(bool isMultiple) => m_bottomPanel.PlayWinInfo(isMultiple);
    public virtual void ShowTopTip() => m_topPanel.ShowTipMask();
    public virtual void EnterRoom() { }

    public virtual void ShowBetUnlockTip()
    {
        // Read from the separate instance, so a panel set only on the game's own mediator is not
        // found here. Without a panel no tip appears.
        var panel = GetInstance().m_betLimitPanel;
        if (panel != null)
            panel.ShowUI();
    }

    public virtual void AllRollStop()
    {
        // After a stop by hand the button is left as it is. The mark comes from STOPSPIN and lasts
        // until the next result arrives.
        if (!m_playerNode.m_bHandStop)
            m_bottomPanel.ShowStopBtn(0);
        // Runs at each full stop of the reels, and returns at once while no quality result is
        // waiting.
        CheckQualityAnalyze();
    }

    public override void HandleKickOutServer(byte[] pMsg)
    {
        base.HandleKickOutServer(pMsg);
        CheckSpeedUpBurryPoint(pMsg);
    }

    public static void CheckSpeedUpBurryPoint(byte[] pMsg)
    {
        // The text must match exactly, including case and punctuation. A message that cannot be
        // decoded, or one with another reason, is not reported.
        if (XConvert.TryToObject(pMsg, out CommonClientResDef kick) && kick.strErrorMsg == RuleBreach)
            Slot_Base_SpeedUp.GetInstance().BuryPointKickOut();
    }

    /// <summary>Creates the button for the hall's activity if both the server and the host enable it.</summary>
    public override void CallBackHandleActGameBaseTaskInfo(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out ActGameBaseTaskInfoMsgDef task))
            return;
        var info = Slot_Base_ActInfo.GetInstance();
        var host = Slot_Base_CocosProfiles.GetInstance();
        // Stored before the checks below, so a state of 0 is also recorded although no button is
        // created.
        info.m_iState = task.iState;
        if (task.iState == 0)
            return;
        if (task.iShowType == 0)
        {
            Log.Info("The icon is closed!");
            return;
        }
        // The host must have its own configuration for the activity; the server's consent alone is
        // not enough.
        if (!host.m_bFileExistsGameActivityConf)
            return;
        info.m_iShowType = task.iShowType;
        if (string.IsNullOrEmpty(task.szClientIcoName))
        {
            Log.Info("Icon is null!");
            return;
        }
        info.m_strClientIcoName = task.szClientIcoName;
        // A null address fails this comparison and falls through to the host's address. If that is
        // empty too, the address stored earlier remains.
        if (task.szGameClientShowUrl?.Length > ShortestUrl)
            info.m_strGameClientShowUrl = task.szGameClientShowUrl;
        else if (!string.IsNullOrEmpty(host.m_strActInfoUrl))
            info.m_strGameClientShowUrl = host.m_strActInfoUrl;
        info.m_strGameClientTips = task.szGameClientTips;
        info.m_strGameClientTile = task.szGameClientTile;
        // Comes last, because the button may be created only once the type, icon, address and
        // texts have been stored.
        if (info.CheckShType())
            m_bottomPanel.CreateActInfo();
    }
}
