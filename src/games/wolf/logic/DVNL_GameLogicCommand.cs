/*
 * Decodes the server's two notices into the shared player node and books money once the scene has
 * shown it. HandleNetMsg picks the handler by message type, and a handler leaves at once, with the
 * node unchanged, when TryDecode refuses the message. The result handler stores the round first,
 * because the rule parser, the scatter note and the coin placing that follow work from the stored
 * values. HandleInsideMsg reacts to messages that the mediator partly handles too: here they move
 * the money, there they move the display.
 */
namespace Wolf;

/// <summary>Keeps the round's state from the server's notices, and the money in step with the wins that are shown.</summary>
public class DVNL_GameLogicCommand : LineCommand
{
    static DVNL_PlayerNode Player => DVNL_PlayerNode.Current;

    public override void CallBackAuthenResOK() => DVNL_GameController.GetInstance().InitAllMsgForwardCenter();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case DVNL_FactoryMessage.BASE_INFO_NOTICE_MSG: HandleBaseInfoMsg(pMsg); break;
            case DVNL_FactoryMessage.GAME_INFO_NOTICE_MSG: HandleGameInfoMsg(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // The casts below unbox, so the sender must post exactly the type named: a boxed int where
        // a long is expected throws an InvalidCastException.
        switch (strMsgType)
        {
            case S_GameDefine.COLLECTCOIN:
                // Books the total of the whole free game in one go, where MAINGAMESPINWIN books
                // the win of a single round.
                Player.CollectWin(Player.iFreeTotalWin);
                break;
            case MAINGAMESPINWIN:
                Player.CollectWin(Player.m_lAllWin);
                break;
            case PLAYCHANGEGAMETYPEUI:
                if ((int)msgContent == FreeGame)
                    Player.EndSpinsUntilBonus();
                break;
            case S_GameDefine.JPINFO:
                Player.m_iBonusGrandValue = (long)msgContent;
                break;
            default:
                base.HandleInsideMsg(strMsgType, msgContent);
                break;
        }
    }

    void HandleBaseInfoMsg(byte[] message)
    {
        if (!TryDecode(message, IsPlayable, out BaseInfoNoticeDef entry))
            return;
        TakeEntry(entry.baseInfo);
        var player = Player;
        player.m_szGridLevel = HouseLevels(entry.szGridLevel);
        player.m_lBonusWin = entry.lBonusWin;
        player.m_lBonusMiniInitValue = entry.lBonusMiniInitValue;
        player.m_lBonusMinorInitValue = entry.lBonusMinorInitValue;
        player.m_lBonusMajorInitValue = entry.lBonusMajorInitValue;
        player.m_lBonusGrandInitValue = entry.lBonusGrandInitValue;
        // No symbols are taken from the entry notice, so the reels get a random result until the
        // first round's notice replaces it.
        player.m_szResult = LineTableItem.Current.GetRandomResult();
        if (player.IsFreeGame && player.iFreeTimes > 0)
            player.HoldBackWin(player.iFreeTotalWin);
    }

    void HandleGameInfoMsg(byte[] message)
    {
        if (!TryDecode(message, IsPlayable, out GameInfoNoticeDef result))
            return;
        var player = Player;
        player.m_szResult = result.szResult;
        player.m_szPosFlags = result.szPosFlags;
        player.m_szPosItems = result.szPosItems;
        player.m_szGridLevel = HouseLevels(result.szGridLevel);
        player.m_szGridSpecial = result.szGridSpecial;
        player.m_szGridMultiple = result.szGridMultiple;
        player.m_szGridMoney = result.szGridMoney;
        player.iGameType = result.iGameType;
        player.m_iScatterNum = result.iScatterNum;
        player.iFreeTotalRound = result.iFreeTotalRound;
        player.iFreeTotalWin = result.lFreeTotalWin;
        player.iFreeTimes = result.iFreeTimes;
        player.m_lBonusWin = result.lBonusWin;
        // The bonus is shown by the houses, not by the lines.
        player.m_lAllWin = player.IsLastFreeSpin ? result.lAllWin - result.lBonusWin : result.lAllWin;

        // Takes the whole win, bonus included, unlike m_lAllWin. On the last free spin, with
        // lAllWin 500 and lBonusWin 300, m_lAllWin is 200 and this still gets 500.
        TakeResult(result.lAllWin, result.fAddExp);
        DVNL_GameRule.GetInstance().ParseGameInfo(player.m_szResult, player.iGameType, player.m_szPosItems);
        player.NoteScatter();
        SetActCoinPos();
        CheckInsertBullMsg(player.m_lAllWin);
    }

    /// <summary>
    /// The predicate turns down cells that show a scatter or a wild. It reads m_szResult, so the
    /// new result has to be stored before this is called.
    /// </summary>
    void SetActCoinPos() => PlaceActCoins(Player.m_szActCoinPos, static cell => Player.m_szResult[cell] is not (Scatter or Wild));

    bool IsPlayable(BaseInfoNoticeDef entry) => CanEnter(entry.baseInfo);

    /// <summary>
    /// One negative amount, one symbol that DVNL_IconId does not define, or another game type is
    /// enough to refuse the whole notice. So is a result that comes when none is awaited.
    /// </summary>
    bool IsPlayable(GameInfoNoticeDef result) =>
        AwaitsResult
        && result is { iGameType: MainGame or FreeGame, iFreeTimes: >= 0, lAllWin: >= 0, lBonusWin: >= 0, fAddExp: >= 0 }
        && Array.TrueForAll(result.szResult, symbol => Enum.IsDefined((DVNL_IconId)symbol));

    /// <summary>A level above brick counts as brick.</summary>
    static int[] HouseLevels(int[] sent)
    {
        // Levels within range come back as the same array, not a copy. Otherwise a new one is made
        // with both ends clamped: -1, 0 and Brick + 1 become 0, 0 and Brick.
        if (!sent.AsSpan().ContainsAnyExceptInRange(0, Brick))
            return sent;
        Log.Error($"The server's house levels lie outside 0 to {Brick}: {string.Join(',', sent)}");
        return Array.ConvertAll(sent, level => Math.Clamp(level, 0, Brick));
    }
}
