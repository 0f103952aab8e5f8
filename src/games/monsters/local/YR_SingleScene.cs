using ProjectBase.Common.Net;

namespace PelmaRosk;

/// <summary>For developers: the game against its local server. Nothing that is won or lost in it is booked.</summary>
public class YR_SingleScene : YR_GameScene
{
    public override SceneInitInfo GetSceneInitInfo()
    {
        var info = base.GetSceneInitInfo();
        info.dispatcherInfo.m_type = DispathcerType.SINGLE;
        info.m_bAllSockConnect = false;
        return info;
    }
}
