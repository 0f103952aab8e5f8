/*
 * Refreshes the ShopPanel when a purchase has succeeded and leaves other messages to the base
 * class.
 */
namespace Showcase;

public sealed class ShopMediator(ShopPanel panel) : GuestMediator
{
    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == "buySucc")
            panel.ShowBought();
        else
            base.HandleInsideMsg(strMsgType, msgContent);
    }
}
