namespace ProjectBase.Game.SCommon.Msg;

/// <summary>Three message types that are the same in all slot games. The records that belong to them differ.</summary>
public class SlotGameMessages
{
    public const int BASE_INFO_NOTICE_MSG = 0xA010, GAME_START_REQ_MSG = 0xA011, GAME_INFO_NOTICE_MSG = 0xA012;
}
