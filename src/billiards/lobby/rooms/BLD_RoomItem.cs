/*
 * Fills one row of the room list from an HttpRoomTypeInfo and passes a press on it to the list,
 * which decides what follows. The row gets its player number from the list too, so SetRoomInfo
 * must have stored both references before a refresh or a press.
 */
using ProjectBase.Common.Net.Msg;

namespace Billiards;

public partial class BLD_RoomListLayer
{
    /// <summary>One room in the list: its stake, who may enter, how many are there.</summary>
    public class BLD_RoomItem : Script
    {
        Text m_textLimitMoney, m_textOnlineNum, m_textBasePoint;
        SceneObject poolBall, snookerBall;
        HttpRoomTypeInfo m_roomInfo;
        BLD_RoomListLayer m_roomList;

        protected override void OnCreate()
        {
            Object.Child("btn_room").Get<Button>().Click.Add(Onclick_Room);
            m_textLimitMoney = Object.Child("btn_room/num_limit_moeny").Get<Text>();
            m_textOnlineNum = Object.Child("btn_room/num_online").Get<Text>();
            m_textBasePoint = Object.Child("btn_room/num_base_point").Get<Text>();
            poolBall = Object.Child("btn_room/Prize/PoolBall");
            snookerBall = Object.Child("btn_room/Prize/SnookerBall");
        }

        public void SetRoomInfo(BLD_RoomListLayer roomList, HttpRoomTypeInfo roomInfo)
        {
            m_roomList = roomList;
            m_roomInfo = roomInfo;
            snookerBall.Active = roomInfo.iGameID == BLD_Define.Snooker;
            // Exactly one of the two balls shows: a game other than snooker gets the pool ball.
            poolBall.Active = !snookerBall.Active;
            RefreshOnlineNum();
            m_textBasePoint.Text = CommonMethod.MoneyString(roomInfo.iBasePoint);
            var max = RoomChoice.Max(roomInfo);
            // Without an upper limit only the minimum is shown, followed by a plus. Limits of 1000
            // and 5000 give both amounts with a tilde between them.
            var upTo = max >= RoomChoice.NoLimit ? " +" : " ~ " + CommonMethod.MoneyString(max);
            m_textLimitMoney.Text = CommonMethod.MoneyString(RoomChoice.Min(roomInfo)) + upTo;
        }

        public void RefreshOnlineNum() => m_textOnlineNum.Text = $"{m_roomList.GetRoomOnlineNum(m_roomInfo.iRoomID)}";

        void Onclick_Room() => m_roomList.CallBack_ClickRoom(m_roomInfo);
    }
}
