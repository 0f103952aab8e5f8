/*
 * Sets up a game client against servers that run in the same process. InitInfo creates the servers
 * first, because InitBefore takes the address, user, token and salt from them. GetSceneInitInfo
 * then connects LinkCommand and LinkMediator to the game server, and InitOtherMsgForwardCenter
 * gives the web service a pump of its own. Both mediators write to the same notes.
 */
using MobrixBase.MsgBox;
using MobrixCommon.Net;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Showcase;

/// <summary>A game without a game: it logs in, measures its link and asks the web service, and its servers misbehave at a press.</summary>
public sealed class LinkScene : BaseScene
{
    public GamePanel Game;
    public WebPanel Web;
    public LinkNotes Notes;
    public SceneObject Boxes;

    public LinkServers Servers { get; private set; }

    public override void InitInfo()
    {
        Servers = new LinkServers();
        // The scene works in both orientations, so it keeps the present one.
        InitScreenOrientation(!Screen.IsPortrait, false, 0);
    }

    public override void InitBefore()
    {
        GlobeText.ReadBaseText("Configs/Common/base_text_1", -1);
        // The client must use the salt of the web service; WebPanel swaps it for a moment to forge
        // a request.
        HttpAesDec.Salt = Servers.Web.Salt;
        ResolverSettings.Current = new() { PublicUrl = Servers.Web.Main.Url };
        GDUtil.init();
        // User and token must be the pair that LinkServers compares at login, or the room refuses
        // the player.
        GDUtil.myPlay.iUserID = Servers.User;
        GDUtil.myPlay.szUserToken = Servers.Web.Token;
        var server = Servers.Start;
        // The same room serves as both the first and the second address.
        GDUtil.globalParams.SetGameInfo(server.Address.ToString(), (uint)server.Port, server.Address.ToString(), (uint)server.Port);
        GDUtil.globalParams.SetGameInfo(Servers.Web.Main.Url + "/web", "");
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var to = GDUtil.globalParams;
        return new()
        {
            dispatcherInfo = new() { m_dispatcherKey = to.m_strMainKey, m_strIp = to.m_strIP, m_iPort = to.m_iMainPort },
            m_lisGameLogicCommand = { Object.Add<LinkCommand>() },
            m_lisGameLogicMediator = { new LinkMediator(Game, Notes) },
        };
    }

    public override void InitAsset()
    {
        var box = Packaged.Copy("Prefabs/MsgBoxPanel");
        box.SetParent(Boxes, false);
        CMsgBox.ShareMsgBox().ImpMsgBox(box.Get<MsgBoxPanel>());
    }

    public override void InitOtherMsgForwardCenter()
    {
        var pump = Object.Add<SimpleMsgDispatch>();
        // Web answers come through this separate dispatcher, so WebMediator does not get the game
        // socket's messages.
        pump.Init(DispatcherInfo.Web());
        pump.AddMediator(new WebMediator(Web, Notes));
        pump.StartAction(false);
    }

    /// <summary>
    /// The servers live as long as the scene; loading it again makes new ones on other ports.
    /// </summary>
    public override void Destory() => Servers.Dispose();
}
