using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

public class LobbyPanel : BasePanel
{
    public Text textNickName, textMoney;
    public Button btnExit, btnPlayNow;
    public UIGameInfo uiGameInfo;

    protected override void OnCreate()
    {
        RegisterButtonClick();
        uiGameInfo.Object.Active = false;
    }

    public override void OnClick(SceneObject button)
    {
        SampleUi.Click();
        InsideMsgUtil.SendInsideMsg(button == btnExit.Object ? GameDefine.EXIT : GameDefine.PLAY_NOW, null);
    }

    public void InitUserInfo()
    {
        var player = GDUtil.myPlay;
        textNickName.Text = $"{player.szNickName}(ID:{player.iUserID})";
        textMoney.Text = $"{player.iMoney}";
    }

    public void InitGameInfo()
    {
        foreach (var game in GameProfiles.m_vcLobbyMainShowGameID)
            SampleUi.NewEntry(uiGameInfo).SetGameInfo(game);
    }
}

/// <summary>An entry in the lobby's list of games.</summary>
public class UIGameInfo : Script
{
    public Button btnPlay;
    public Text textGameID;

    int m_iGameID = -1;

    protected override void OnStart() => btnPlay.Click.Add(ShowRooms);

    public void SetGameInfo(int iGameID)
    {
        m_iGameID = iGameID;
        textGameID.Text = $"{iGameID}";
        Object.Name = $"Game{iGameID}";
    }

    void ShowRooms()
    {
        SampleUi.Click();
        InsideMsgUtil.SendInsideMsg(GameDefine.SHOW_ROOM_LIST, m_iGameID);
    }
}
