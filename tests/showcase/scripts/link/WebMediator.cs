/*
 * Turns the web service's answers and the events of its connection into a result on the WebPanel.
 * Each answer starts with a common head, whose result code decides what is read after it. Each
 * failure ends the request on the panel and opens a warning box.
 */
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Showcase;

/// <summary>
/// Reads the web service's answers as the lobbies do: a refusal is shown in its own words, anything else that fails as a bad network.
/// </summary>
public sealed class WebMediator(WebPanel panel, LinkNotes notes) : IGameLogicMediator
{
    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        // The offset moves on with each read, so the second read starts where the head ended.
        var at = 0;
        if (XConvert.ToObject<CommonRes>(pMsg, ref at).iResult != 0)
        {
            panel.ShowEnd("refused", false);
            Warn(XConvert.ToObject<CommonError>(pMsg, ref at).szEorrContent);
            return;
        }
        var answer = XConvert.ToObject<RefreshInfullRes>(pMsg, ref at);
        // An amount that is no number shows as a question mark, yet the request still counts as
        // accepted.
        panel.Money.Text = long.TryParse(answer.szMoneyNum, out var money) ? $"{money:N0}" : "?";
        panel.ShowEnd("accepted", true);
    }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        notes.Add(strMsgType, msgContent);
        if (strMsgType == "socketLinkSuccess")
            panel.ShowLink();
        if (strMsgType is not ("socketNotLink" or "socketError"))
            return;
        // Two events remain here: socketError means an answer that could not be used,
        // socketNotLink that none came.
        panel.ShowEnd(strMsgType == "socketError" ? "nonsense" : "no answer", false);
        Warn(GlobeText.GetBaseText(nameof(Tips.networkException), ""));
    }

    public void UpdateFiftyMs() { }

    static void Warn(string text) => CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING);
}
