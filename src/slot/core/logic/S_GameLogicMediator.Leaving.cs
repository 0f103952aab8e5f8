using MobrixBase.MsgBox;
using MobrixBase.Platform;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Global;
using ProjectBase.Common.Purchase;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>The way back to the host.</summary>
public partial class S_GameLogicMediator
{
    protected const int ToLobby = 0, ToLogin = 1;
    const int NoMoneyEvent = 1, HeldInGameEvent = 2;

    /// <summary>Real seconds that leaving waits for the result of a spin that is under way.</summary>
    const float LastResultWait = 2;

    /// <summary>Set while leaving waits for that result.</summary>
    (int Scene, int Event, float Deadline)? leaving;
    bool hasLeft;

    /// <summary>The server has told the player to go, and the game lets him do so by its menu.</summary>
    protected virtual bool LeavesByMenu => false;

    bool ResultIsUnderWay => (m_playerNode.AwaitsAnswer || m_playerNode.AwaitsActivity) && !m_playerNode.LinkLost;

    public void OnLobbyRecharge() => QuitGameWithBackScene(ToLobby, NoMoneyEvent);

    /// <summary>Leaves with the balance that the server has, whatever the screen has shown of it so far.</summary>
    public virtual void QuitGameWithBackScene(int iBackScene, int iBackEventType)
    {
        if (!ResultIsUnderWay)
        {
            Leave(iBackScene, iBackEventType);
            return;
        }
        leaving ??= (iBackScene, iBackEventType, Time.Real + LastResultWait);
        Traffic.AwaitAnswer();
    }

    public override void UpdateFiftyMs()
    {
        base.UpdateFiftyMs();
        if (leaving is { } request && (!ResultIsUnderWay || Time.Real > request.Deadline))
            Leave(request.Scene, request.Event);
        // A later box, such as a purchase's, may have replaced the one that leads out of a game without a server.
        if (m_playerNode.LinkLost && !hasLeft && !LeavesByMenu && CMsgBox.ShareMsgBox().IsEmpty)
            base.HandleInsideMsg(SocketStatusInfo.NotLink, null);
    }

    void Leave(int backScene, int backEvent)
    {
        leaving = null;
        hasLeft = true;
        var sounds = SoundFactory_Sonavex.GetInstance();
        sounds.StopBackGroundMusic();
        sounds.StopAllEffectSound();
        sounds.StopAll();

        var player = m_playerNode;
        player.SettleMoney();
        player.iActiCoin += m_global.iActivityNum;
        // The rest of this frame must not start a spin that the record knows nothing of.
        player.LinkLost = true;
        var record = AppBackCocosManager.CreateCommData();
        record.iBackScene = backScene;
        record.iBackEventType = backEvent;
        if (player.iGameID > 0 && player.iServerID > 0 && player.iCenterServerID > 0)
        {
            record.iBackEventType = HeldInGameEvent;
            record.iBlockGameID = player.iGameID;
            // Swapped on purpose: the record's readers expect them so.
            record.iBlockCenterServerID = player.iServerID;
            record.iBlockServerID = player.iCenterServerID;
        }
        record.iGetPropID = player.m_transToCocosData.m_iPropId;
        record.iGetPropNum = player.m_transToCocosData.m_iPropNum;
        record.iLibaoCount = Login.iLibaoCount;
        record.iChargeFlagOne = player.iChargeFlagOne;
        AppBackCocosManager.SyncBaseUserBackData(record, player);
        var isUnconfirmed = player.AwaitsAnswer || player.ActivityIsUnanswered || InAppPurchasesLogic.AwaitsCredit;
        AppBackCocosManager.QuitGameWithData(record, isUnconfirmed ? AppBackCocosManager.BalanceUnconfirmed : null);
        // For the host. This window keeps its shape now, or its last picture would lie in a wide and half empty one.
        PlatformAPI.SetScreenOrientation("0");
    }
}
