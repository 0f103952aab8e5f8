using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common;

/// <summary>The activities' messages, which command and mediator take apart in the same way.</summary>
static class ActivityMessages
{
    public static void Handle(int type, byte[] body, Action<int, int> money, Action<byte[]> taskInfo, Action<int, string> taskTips)
    {
        switch (type)
        {
            case FactoryMessage.ACTIVITY_INFO_CLINENT_MSG when XConvert.TryToObject(body, out ActivityInfoToClientMsgDef info):
                money(info.iType, info.iActivityNum);
                break;
            case FactoryMessage.ACT_GAME_BASE_TASK_MSG when XConvert.TryToObject(body, out ActGameBaseTaskInfoMsgDef task) && task.iState != 0:
                taskInfo(body);
                break;
            case FactoryMessage.ACT_GAME_BASE_TIPS_MSG when XConvert.TryToObject(body, out ActGameBaseTaskTipsMsgDef tips):
                taskTips(tips.iState, tips.szGameClientTips);
                break;
        }
    }
}
