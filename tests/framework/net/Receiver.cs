/*
 * Appends one line per call to a list that several receivers can share, so a test compares both
 * what was heard and in which order.
 */
using MobrixCommon.MsgIntercept.Interface;

namespace Framework.Tests.Net;

/// <summary>A command or mediator that writes down what it hears.</summary>
sealed class Receiver(string name, List<string> heard) : IGameLogicCommand, IGameLogicMediator
{
    public Action<string, object> OnInside = (_, _) => { };

    /// <summary>
    /// Type 0xA012 with two bytes under the key pump becomes "A A012/2 pump".
    /// </summary>
    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string key) => heard.Add($"{name} {iMsgType:X}/{iLen} {key}");

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // Noted first, so that a callback which throws or sends a nested message finds this line
        // already written.
        heard.Add($"{name} {strMsgType}");
        OnInside(strMsgType, msgContent);
    }

    public void UpdateFiftyMs() => heard.Add($"{name} tick");
}
