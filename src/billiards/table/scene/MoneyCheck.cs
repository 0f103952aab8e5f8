using System.Globalization;
using MobrixCommon.MsgIntercept.Interface;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>
/// Takes the player's money from the web service. A table may book a stake or a win that its scene no longer hears of,
/// because the player leaves in that moment or the link is cut.
/// </summary>
public sealed class MoneyCheck : IGameLogicCommand
{
    Action waiting;

    /// <summary>The last check has had no answer, so the player's money may be out of date.</summary>
    public static bool IsUnanswered { get; private set; }

    /// <param name="answered">Not called when no answer comes.</param>
    public void Ask(Action answered)
    {
        waiting = answered;
        IsUnanswered = true;
        BaseHttpSendMsg.SendRefreshInfull();
    }

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (iMsgType != HttpMsgType.HANDLE_REFRESH_INFULL || waiting is not { } answered)
            return;
        waiting = null;
        if (long.TryParse(new WebReply(pMsg).Next<RefreshInfullRes>().szMoneyNum, CultureInfo.InvariantCulture, out var money))
        {
            GDUtil.myPlay.iMoney = money;
            IsUnanswered = false;
        }
        answered();
    }

    public void HandleInsideMsg(string strMsgType, object msgContent) { }

    public void UpdateFiftyMs() { }
}
