/*
 * Prepares what a guest needs before its own logic starts. InitBefore copies the hall's login data
 * into the shared GDUtil objects, and GetSceneInitInfo builds the connection from those same
 * parameters, so it has to run after InitBefore. A derived scene supplies its mediator through
 * NewMediator, and InitAsset gives the shared message box its panel.
 */
using MobrixBase.MsgBox;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Showcase;

/// <summary>A scene that the hall opens in place of a game: it has the player, a link to its server and a message box.</summary>
public abstract class GuestScene : BaseScene
{
    protected abstract GuestMediator NewMediator();

    public override void InitBefore()
    {
        GDUtil.init();
        var parameters = GDUtil.globalParams;
        var player = GDUtil.myPlay;
        var start = GlobeData.GetInstance().GetMobrixUserLoginData();
        parameters.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURLBak());
        parameters.SetGameInfo(GlobeData.GetInstance().GetEnterServerInfo());
        parameters.m_iLanguageType = start.iLaguageType;
        player.iUserID = start.iUserID;
        player.szUserToken = start.szUserToken;
        player.iMoney = start.liMoney;
        player.iTotalInfullNum = start.iTotalInfullNum;
        // The file name ends in the language number, so the language has to be set before this: 1
        // reads base_text_1.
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
            m_lisGameLogicMediator = { NewMediator() },
        };
    }

    public override void InitAsset()
    {
        var box = Packaged.Copy("Prefabs/MsgBoxPanel", SceneObject.Find("Boxes"));
        // Hidden at once, so that no empty box covers the scene before there is a message.
        box.Active = false;
        CMsgBox.ShareMsgBox().ImpMsgBox(box.Get<MsgBoxPanel>());
    }
}
