namespace ProjectBase.Game.SCommon.Msg;

/// <summary>The three messages that have the same number in every slot game, each with the game's own record.</summary>
public class SlotGameMessages
{
    public const int BASE_INFO_NOTICE_MSG = 0xA010, GAME_START_REQ_MSG = 0xA011, GAME_INFO_NOTICE_MSG = 0xA012;
}
