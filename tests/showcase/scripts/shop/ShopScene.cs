using ProjectBase.Common;
using ProjectBase.Common.Net;
using ProjectBase.Common.Purchase;

namespace Showcase;

/// <summary>Sells coins over the hall's own services, with nothing but what the framework has for it.</summary>
public sealed class ShopScene : GuestScene
{
    static ShopPanel Panel => SceneObject.Find("Shop").Get<ShopPanel>();

    protected override GuestMediator NewMediator() => new ShopMediator(Panel);

    /// <summary>What is sold comes over the web.</summary>
    public override void InitOtherMsgForwardCenter()
    {
        var pump = Object.Add<SimpleMsgDispatch>();
        pump.Init(DispatcherInfo.Web());
        pump.AddCommand(Object.Add<InAppPurchasesLogic>());
        pump.StartAction(false);
    }

    public override void InitFinal() => Panel.Fill();
}
