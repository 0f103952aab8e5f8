using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common;

/// <summary>Hears of the activities that run in all games.</summary>
interface IActivityHooks
{
    void CallBackHandleActiveMoney(int iType, int iNum);
    void CallBackHandleActGameBaseTaskInfo(byte[] pMsg);
    void CallBackHandleActGameBaseTaskTips(int iState, string strTips);
}

/// <summary>The activities' messages, which command and mediator take apart in the same way.</summary>
static class ActivityMessages
{
    public static void Handle(int type, byte[] body, IActivityHooks hooks)
    {
        switch (type)
        {
            case FactoryMessage.ACTIVITY_INFO_CLINENT_MSG when XConvert.TryToObject(body, out ActivityInfoToClientMsgDef info):
                hooks.CallBackHandleActiveMoney(info.iType, info.iActivityNum);
                break;
            case FactoryMessage.ACT_GAME_BASE_TASK_MSG when XConvert.TryToObject(body, out ActGameBaseTaskInfoMsgDef task) && task.iState != 0:
                hooks.CallBackHandleActGameBaseTaskInfo(body);
                break;
            case FactoryMessage.ACT_GAME_BASE_TIPS_MSG when XConvert.TryToObject(body, out ActGameBaseTaskTipsMsgDef tips):
                hooks.CallBackHandleActGameBaseTaskTips(tips.iState, tips.szGameClientTips);
                break;
        }
    }
}
