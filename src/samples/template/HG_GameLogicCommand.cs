using ProjectBase.Common;

namespace HG;

public class HG_GameLogicCommand : BaseGameLogicCommand
{
    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == "exit")
            CloseConnect();
        else
            base.HandleInsideMsg(strMsgType, msgContent);
    }
}
