using MobrixBase.MsgBox;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Purchase;

namespace Showcase;

/// <summary>Sells coins over the hall's own services, with nothing but what the framework has for it.</summary>
public sealed class ShopScene : BaseScene
{
    public override void InitBefore()
    {
        GDUtil.init();
        var (parameters, player, start) = (GDUtil.globalParams, GDUtil.myPlay, GlobeData.GetInstance().GetMobrixUserLoginData());
        parameters.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURLBak());
        var server = GlobeData.GetInstance().GetEnterServerInfo();
        parameters.SetGameInfo(Tools.GetStrIP(server.iServerIP), (uint)server.iServerPort, Tools.GetStrIP(server.iServerIP2), (uint)server.iServerPort2);
        parameters.m_iLanguageType = start.iLaguageType;
        (player.iUserID, player.szUserToken, player.iMoney, player.iTotalInfullNum) = (start.iUserID, start.szUserToken, start.liMoney, start.iTotalInfullNum);
        GlobeText.ReadBaseText($"Configs/Common/base_text_{parameters.m_iLanguageType}", -1);
        InitScreenOrientation(!Screen.IsPortrait, false, 0);
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var to = GDUtil.globalParams;
        return new()
        {
            dispatcherInfo = new() { m_dispatcherKey = to.m_strMainKey, m_strIp = to.m_strIP, m_iPort = to.m_iMainPort },
            m_lisGameLogicCommand = { Object.Add<BaseGameLogicCommand>() },
            m_lisGameLogicMediator = { new ShopMediator(Panel) },
        };
    }

    static ShopPanel Panel => SceneObject.Find("Shop").Get<ShopPanel>();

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

    public override void InitAsset()
    {
        var box = Packaged.Copy("Prefabs/MsgBoxPanel", SceneObject.Find("Boxes"));
        box.Active = false;
        CMsgBox.ShareMsgBox().ImpMsgBox(box.Get<MsgBoxPanel>());
    }

    public override void InitFinal() => Panel.Fill();
}
