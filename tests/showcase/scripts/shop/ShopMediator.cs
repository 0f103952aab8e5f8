using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Showcase;

public sealed class ShopMediator(ShopPanel panel) : BaseGameLogicMediator
{
    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == "buySucc")
            panel.ShowBought();
        else
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void QuitGame()
    {
        var record = AppBackCocosManager.CreateCommData();
        AppBackCocosManager.SyncBaseUserBackData(record, GDUtil.myPlay);
        AppBackCocosManager.QuitGameWithData(record, null);
    }
}
