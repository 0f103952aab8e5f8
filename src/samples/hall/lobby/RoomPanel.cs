using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

public class RoomPanel : BasePanel
{
    const int LeastEntries = 4;

    public Text textGame;
    public Button btnClose;
    public UIRoomInfo uiRoomInfo;

    readonly List<UIRoomInfo> lisUIRoomInfo = [];

    protected override void OnCreate()
    {
        RegisterButtonClick();
        uiRoomInfo.Object.Active = false;
    }

    public void InitRoomInfo(int iGameID)
    {
        textGame.Text = $"GAME_ID:{iGameID}";
        var rooms = GlobeData.GetInstance().FindAllRoomInfo(iGameID, LeastEntries);
        foreach (var room in rooms.OrderBy(room => room.pHttpRoomTypeInfo.iBasePoint))
        {
            var entry = SampleUi.NewEntry(uiRoomInfo);
            entry.SetRoomInfo(room);
            lisUIRoomInfo.Add(entry);
            entry.Object.Name = $"Room{lisUIRoomInfo.Count}";
        }
        Object.Active = true;
    }

    public override void OnClick(SceneObject button)
    {
        SampleUi.Click();
        lisUIRoomInfo.ForEach(entry => entry.Object.Destroy());
        lisUIRoomInfo.Clear();
        Object.Active = false;
    }
}

/// <summary>An entry in a game's list of rooms.</summary>
public class UIRoomInfo : Script
{
    public Text textPoint, textBasePoint, textTime;
    public Button btnPlay;

    RoomItemInfo roomItemInfo;

    protected override void OnStart() => btnPlay.Click.Add(Play);

    public void SetRoomInfo(RoomItemInfo room)
    {
        roomItemInfo = room;
        var type = room.pHttpRoomTypeInfo;
        textPoint.Text = $"{type.iMinPoint} {type.iMaxPoint}";
        textBasePoint.Text = $"{type.iBasePoint}";
        textTime.Text = $"{type.iMinTime} {type.iMaxTime}";
    }

    void Play()
    {
        SampleUi.Click();
        InsideMsgUtil.SendInsideMsg(GameDefine.PLAY_GAME, roomItemInfo);
    }
}
