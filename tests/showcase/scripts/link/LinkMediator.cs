/*
 * Translates the connection's messages into calls on the panel, and hands each one on to the base
 * class afterwards, so the usual handling still takes place. Socket events also go into the notes.
 */
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Net.Msg;

namespace Showcase;

/// <summary>Shows what becomes of the game's connection. The message boxes are those of every game.</summary>
public sealed class LinkMediator(GamePanel panel, LinkNotes notes) : BaseGameLogicMediator
{
    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // Probes and round trips have other prefixes and stay out, or they would soon push the few
        // kept events from the list.
        if (strMsgType.StartsWith("socket", StringComparison.Ordinal))
            notes.Add(strMsgType, msgContent);
        switch (strMsgType)
        {
            case "socketLinkSuccess":
                // The address is what stands before the first comma.
                panel.ShowLink(((string)msgContent).Split(',')[0]);
                break;
            case "socketClose" or "socketNotLink":
                panel.ShowLink(null);
                break;
            case LinkCommand.Probe:
                panel.Road.Ask();
                break;
            case LinkCommand.RoundTrip:
                // Unboxing needs exactly a long, so LinkCommand must send its difference as one.
                panel.ShowTrip((long)msgContent);
                break;
        }
        base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        // The message is read as a login answer only if its type says so, and a room is shown only
        // for error code 0.
        if (iMsgType == FactoryMessage.AUTHEN_RES_MSG && XConvert.TryToObject(pMsg, out AuthenResDef answer) && answer.cError == 0)
            panel.ShowRoom(answer.szPlayServerName);
        base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
    }

    public override void QuitGame() => panel.Leave("You are back in the hall");
    public override void QuitGameToLogin() => panel.Leave("You are back at the login");
}
