/*
 * Turns three activity message types into calls on IActivityHooks, so that BaseGameLogicCommand
 * and BaseGameLogicMediator, which pass themselves as the hooks from the default case of
 * HandleNetMsg, decode them the same way. Other types are ignored.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common;

/// <summary>Callbacks for the activity messages that all games get.</summary>
interface IActivityHooks
{
    void CallBackHandleActiveMoney(int iType, int iNum);
    void CallBackHandleActGameBaseTaskInfo(byte[] pMsg);
    void CallBackHandleActGameBaseTaskTips(int iState, string strTips);
}

/// <summary>Decodes the activity messages for both command and mediator.</summary>
static class ActivityMessages
{
    public static void Handle(int type, byte[] body, IActivityHooks hooks)
    {
        switch (type)
        {
            // The decoding sits in the when clause, so a body that does not decode matches no case
            // and calls no hook.
            case FactoryMessage.ACTIVITY_INFO_CLINENT_MSG when XConvert.TryToObject(body, out ActivityInfoToClientMsgDef info):
                hooks.CallBackHandleActiveMoney(info.iType, info.iActivityNum);
                break;
            case FactoryMessage.ACT_GAME_BASE_TASK_MSG when XConvert.TryToObject(body, out ActGameBaseTaskInfoMsgDef task):
                // State 0 calls nothing. The hook gets the raw body and has to decode it again for
                // the details.
                if (task.iState != 0)
                    hooks.CallBackHandleActGameBaseTaskInfo(body);
                break;
            case FactoryMessage.ACT_GAME_BASE_TIPS_MSG when XConvert.TryToObject(body, out ActGameBaseTaskTipsMsgDef tips):
                hooks.CallBackHandleActGameBaseTaskTips(tips.iState, tips.szGameClientTips);
                break;
        }
    }
}
