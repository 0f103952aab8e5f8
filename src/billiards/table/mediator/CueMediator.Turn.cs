using System.Numerics;
using MobrixBase.Platform;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The steps of a match's start, of a turn and of a time-out that both games take.</summary>
public abstract partial class CueMediator
{
    const float TipSeconds = 2;
    const string TimeOutTip = "timeOut";
    const int VibrationMilliseconds = 200;

    /// <summary>Whether this scene has had a match. If not, a running match is one that the player has returned to.</summary>
    bool hasHadMatch, isBackAtMatch;

    /// <summary>The running turn as the rules see it.</summary>
    public abstract CueState StateOfTurn { get; }

    /// <summary>The game text that counts the time-outs, with the count and the limit.</summary>
    protected abstract int TimeOutText { get; }

    protected abstract void HandleGameStart(byte[] pMsg);

    protected abstract void HandleHitServer(byte[] pMsg);

    /// <summary>The ball at each place of the rack, as the start of the match named them.</summary>
    protected abstract int[] Rack { get; }

    /// <summary>The waiting screen's start sequence is over.</summary>
    public virtual void CallBack_GameStart()
    {
        Release();
        ShowFreshTable(Rack);
    }

    /// <summary>The first turn waits until the waiting screen has played its start sequence.</summary>
    protected void BeginMatch(long[] money)
    {
        Boxes.Close();
        HeldMatch.Note();
        hasHadMatch = true;
        Table.m_iTotalShootCount = 0;
        foreach (var player in Table.m_PlayerNode.OfType<CuePlayerNode>())
        {
            player.iMoney = money[player.m_iServerTablePos];
            player.TimeOutCount = 0;
            player.SyndDataToLobby();
        }
        if (!m_matchLayer.IsShow())
        {
            ClearAll(true);
            CallBack_GameStart();
            return;
        }
        Hold();
        m_matchLayer.GameStart();
    }

    /// <param name="rack">Null for the balls in the order of their ids.</param>
    protected void ShowFreshTable(int[] rack)
    {
        Physics.OneGameRestart(rack);
        Table.OneGameReset();
        m_3DScene.OneGameStart();
        m_matchLayer.Hide();
        m_gameMainUI.Show();
        DetachTouch();
    }

    protected static int[] ToRack(sbyte[] ids) => Array.ConvertAll(ids, id => (int)id);

    /// <summary>Whether the ids name every object ball exactly once.</summary>
    protected static bool IsRack(sbyte[] ids) => ToRack(ids).Order().SequenceEqual(Enumerable.Range(1, Table.ObjectBalls));

    /// <summary>False for a turn that cannot be shown: no such seat, or no match on the table.</summary>
    protected bool CanBeginTurn(int serverSeat) => Table.IsPosLegal(serverSeat) && View.IsMatchShown;

    /// <summary>Takes away what is left of the turn before, which the server may have ended before this client's clock did.</summary>
    protected void EndLastTurn()
    {
        m_ballMoveTouchLayer.CheckPosWhenTimeOut();
        m_ballSideLayer.Hide();
        m_gameMainUI.ShowShootControll(false);
        CueBall.SetShowAimLine(false);
        Stick.Hide();
        View.ClearAllBallLightEff();
    }

    /// <param name="seconds">What the server gives for this turn; 0 for the table's full time.</param>
    protected void BeginOwnTurn(int seconds, bool isBreak, bool isBallInHand)
    {
        if (!isBreak)
            BLD_SoundManage.PlayEffectSound("sound_8ball_beep");
        if (BLD_SoundManage.GetShakeOn())
            PlatformAPI.Vibrate(VibrationMilliseconds);
        m_cameraController.ViewToLookOnly(true, false);
        Stick.NeedSendStickPos = true;
        m_gameMainUI.ShowShootControll(true);
        m_stickTouchLayer.Set3DStick(Stick);
        m_ballMoveTouchLayer.SetTargetBall(isBallInHand ? CueBall.Object : null);
        StartClock(CueTableItem.OwnSeat, seconds);
        Stick.ShowWaitPlayerShoot();
        m_cameraController.PreShowWaitPlayerShoot(CueBall.Object.Position, Stick.Object.Position);
    }

    protected void BeginOtherTurn(int seconds)
    {
        DetachTouch();
        StartClock(CueTableItem.OtherSeat, seconds);
        Stick.ShowWaitPlayerShoot();
        m_cameraController.TurnViewToLookOnly(false);
        CueBall.SetShowAimLine(true);
    }

    /// <summary>
    /// Shows that game text over the table; nothing for 0 or an empty text. A player who is led back to a match that he left
    /// reads that first, in place of the turn's own text.
    /// </summary>
    protected void ShowTip(int textID)
    {
        var text = isBackAtMatch ? AG_GameText.GetBastText(Tips.backAtMatch) : textID > 0 ? AG_GameText.GetText(textID) : "";
        isBackAtMatch = false;
        if (text != "")
            m_gameAniLayer.ShowAniTip(text, TipSeconds, "");
    }

    /// <summary>Shows a tip about the opponent's turn, unless the warning about the player's own time-out is shown.</summary>
    protected void ShowTipOfOtherTurn(int textID)
    {
        if (!m_gameAniLayer.IsShowingAni(TimeOutTip))
            ShowTip(textID);
    }

    public void CallBack_StickMoving(Vector3 posStick) => CueBall.SetAimDir(CueBallPosition - posStick);

    public void CallBack_CameraViewToSitckOK() => CueBall.SetShowAimLine(true);

    /// <summary>Either player's clock ran out. A power bar that is still held shoots.</summary>
    void CallBack_PlayerTimeOut()
    {
        var isOwn = Table.IsSelfNowShootPlayer();
        if (isOwn && PlayerShoot(m_gameMainUI.GetPowerPercent(), false))
            return;
        m_ballMoveTouchLayer.CheckPosWhenTimeOut();
        DetachTouch();
        CueBall.SetShowAimLine(false);
        m_cameraController.ViewToLookOnly(true, false);
        m_gameMainUI.ShowShootControll(false);
        if (isOwn)
            m_ballSideLayer.Hide();
        View.ClearAllBallLightEff();
        Sender.SendPlayerTimeOut();
        if (!isOwn || Table.MyPlayer<CuePlayerNode>() is not { } me || ++me.TimeOutCount >= Table.m_iMaxTimeOutCount)
            return;
        var warning = string.Format(AG_GameText.GetText(TimeOutText), me.TimeOutCount, Table.m_iMaxTimeOutCount);
        m_gameAniLayer.ShowAniTip(warning, TipSeconds, TimeOutTip);
    }

    void StartClock(int localSeat, int seconds)
    {
        var total = Table.m_iSendCardTime;
        m_gameMainUI.SetPlayerTimer(localSeat, seconds > 0 ? Math.Min(seconds, total) : total, total, localSeat == CueTableItem.OwnSeat);
    }
}
