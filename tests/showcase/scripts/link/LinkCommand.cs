/*
 * Starts the base class's link test when the socket connects and stops it when the link is lost.
 * The results go out as inside messages, which LinkMediator turns into sparks and times.
 */
using MobrixCommon.Util;
using ProjectBase.Common;

namespace Showcase;

/// <summary>Tests the link all the time, and tells the view of each probe and of its round trip.</summary>
public sealed class LinkCommand : BaseGameLogicCommand
{
    public const string Probe = "linkProbe", RoundTrip = "linkRoundTrip";

    const float Interval = 1;
    const int MostUnanswered = 3;

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == "socketLinkSuccess")
            StartNetTest(Interval, MostUnanswered);
        else if (strMsgType is "socketClose" or "socketNotLink")
            StopNetTest();
        base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void UpdateFiftyMs()
    {
        // The base sends a probe only on some of these ticks; a changed send time tells that it
        // did on this one.
        var before = m_iTestNetSendTime;
        base.UpdateFiftyMs();
        if (m_iTestNetSendTime != before)
            InsideMsgUtil.SendInsideMsg(Probe, null);
    }

    public override void HandleTestNetNotice(byte[] pMsg)
    {
        // The base goes first, so that the times below belong to this answer.
        base.HandleTestNetNotice(pMsg);
        InsideMsgUtil.SendInsideMsg(RoundTrip, m_iTestNetGetTime - m_iTestNetSendTime);
    }
}
