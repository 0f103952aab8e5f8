using MobrixBase.MsgBox;
using MobrixBase.Platform;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Global;
using ProjectBase.Common.Purchase;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>Returns from the game to the host.</summary>
public partial class S_GameLogicMediator
{
    protected const int ToLobby = 0, ToLogin = 1;
    const int NoMoneyEvent = 1, HeldInGameEvent = 2;

    /// <summary>The real seconds for which leaving is delayed while the result of a spin is missing.</summary>
    const float LastResultWait = 2;

    /// <summary>The destination and the time limit while leaving is delayed for a result; otherwise null.</summary>
    (int Scene, int Event, float Deadline)? leaving;
    bool hasLeft;

    /// <summary>Whether, after a kick-out, the player leaves the game through its menu.</summary>
    protected virtual bool LeavesByMenu => false;

    bool ResultIsUnderWay => (m_playerNode.AwaitsAnswer || m_playerNode.AwaitsActivity) && !m_playerNode.LinkLost;

    public void OnLobbyRecharge() => QuitGameWithBackScene(ToLobby, NoMoneyEvent);

    /// <summary>Leaves the game with the server's balance, even when the screen has not shown all of it yet.</summary>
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
        // The message box that leads out of a game without a server may have been replaced, for example by one about a purchase. It
        // is shown again.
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
        // No further spin may start in this frame, because the record for the host would not contain it.
        player.LinkLost = true;
        var record = AppBackCocosManager.CreateCommData();
        record.iBackScene = backScene;
        record.iBackEventType = backEvent;
        if (player.iGameID > 0 && player.iServerID > 0 && player.iCenterServerID > 0)
        {
            record.iBackEventType = HeldInGameEvent;
            record.iBlockGameID = player.iGameID;
            // The two ids are swapped on purpose, because this is how the host reads the record.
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
        // Tells the host to return to landscape. This window keeps its shape, or its last picture would not fill it.
        PlatformAPI.SetScreenOrientation("0");
    }
}
