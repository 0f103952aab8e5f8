using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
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
        pump.Init(new DispatcherInfo
        {
            m_type = DispathcerType.HTTP,
            m_dispatcherKey = GDUtil.globalParams.m_strHttpKey,
            m_strURL = GDUtil.globalParams.m_strUrl,
            m_strBakURL = GDUtil.globalParams.m_strBakUrl,
            m_aesDec = new HttpAesDec(),
            m_logicDataBale = new HttpLogicDataPack(0, ""),
        });
        pump.AddCommand(Object.Add<InAppPurchasesLogic>());
        pump.StartAction(false);
    }

    public override void InitFinal() => Panel.Fill();
}
