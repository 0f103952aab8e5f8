using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Slot_Base;

/// <summary>Tells the web service what happened in the entered game: loading milestones, skipped wins, kick-outs.</summary>
public static class SlotReport
{
    public const int Kind = 10;

    public static int GameId => GlobeData.GetInstance().GetEnterServerInfo().iGameID;

    public static void Send(int state, int number = 0, string text = "") =>
        BaseHttpSendMsg.SendRecordGameState(Kind, state, GameId, AppInfo.GetAppVersion_Int(), number, text, AppBehaviorDefine.GetTmpD());

    /// <summary>Reports the player's choice in something that can be skipped, and at which stage he made it.</summary>
    public static void SendStage(int behaviour, int stage, int detail = 0)
    {
        var time = Tools.GetTimeStamp().ToString();
        BaseHttpSendMsg.SendRecordGameState(Kind, behaviour, GameId, stage, detail, time, AppBehaviorDefine.GetTmpD());
    }
}
