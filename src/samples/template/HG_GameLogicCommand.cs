/*
 * Closes the connection when HG_GamePanel sends EXIT, and leaves every other inside message to the
 * base class.
 */
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace HG;

public class HG_GameLogicCommand : BaseGameLogicCommand
{
    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == GameDefine.EXIT)
            CloseConnect();
        else
            base.HandleInsideMsg(strMsgType, msgContent);
    }
}
