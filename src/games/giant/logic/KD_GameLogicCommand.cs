/*
 * Turns the server's notices into state on KD_PlayerNode, which the effect scripts read, and
 * answers inside messages that move money or change the game type. Each notice goes through
 * TryDecode with its own IsPlayable check, and one that fails leaves the player untouched. A
 * spin's win is stored when its result arrives but noted as money only when PlayCoinByPrizeLine is
 * posted.
 */
namespace Giant;

/// <summary>Keeps the round's state from the server's notices, and the money in step with the wins that are shown.</summary>
public class KD_GameLogicCommand : LineCommand
{
    const int HighestAffordableBet = 0;

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    public override void CallBackAuthenResOK() => KD_GameController.GetInstance().InitAllMsgForwardCenter();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case KD_FactoryMessage.BASE_INFO_NOTICE_MSG: InitBaseInfoMsg(pMsg); break;
            case KD_FactoryMessage.GAME_INFO_NOTICE_MSG: InitGameInfoMsg(pMsg); break;
            case KD_FactoryMessage.SELECT_FREEGAME_NOTICE_MSG: InitSelectFreeGameMsg(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            // CheckLine posts this once a spin, as the lines begin, so the money does not rise
            // while the bag's feature still plays.
            case PlayCoinByPrizeLine: Player.NoteGoldNum(Player.m_lAllWin); break;
            // Here, only the money that a resumed free game had won before this visit is still to be shown.
            case S_GameDefine.COLLECTCOIN: Player.NoteGoldNum(Player.UnshownWin); break;
            case NoteSilkState: Player.NoteSilkOpen((bool)msgContent); break;
            case ChangeToMainGame: Player.iGameType = MainGame; break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    void InitBaseInfoMsg(byte[] message)
    {
        if (!TryDecode(message, IsPlayable, out BaseInfoNoticeDef entry))
            return;
        TakeEntry(entry.baseInfo);
        var player = Player;
        // The server's board matters only if the bag in force carries wilds; otherwise a random
        // one fills the reels.
        player.m_szResult = CarriesWilds(entry.iSpecialBagType) ? entry.szResult : LineTableItem.Current.GetRandomResult();
        player.m_szPosItems = entry.szPosItems;
        player.m_iSpecialBagType = entry.iSpecialBagType;
        player.m_iFreeGameNum = entry.iFreeGameNum;
        player.NoteSilkData(entry.iSpecialBagType);
        // A resumed free game takes its earlier wins out of the money for now, and COLLECTCOIN
        // brings the unshown part back at the end. With 500 won so far, -500 is noted here.
        if (player.iFreeTimes > 0)
            player.NoteGoldNum(-player.iFreeTotalWin);
        else if (entry.iSpecialBagType != 0 && player.iMoney < player.m_lTotalBet)
            ChangeBet(HighestAffordableBet);
    }

    void InitGameInfoMsg(byte[] message)
    {
        if (!TryDecode(message, IsPlayable, out GameInfoNoticeDef result))
            return;
        var player = Player;
        // The result is stored before the calls below, because they read it: ParseGameInfo takes
        // the board, NoteSilkData the symbol on the bag's cell, and SetActCoinPos the board again.
        player.m_szResult = result.szResult;
        player.m_szPosFlags = result.szPosFlags;
        player.m_szPosItems = result.szPosItems;
        player.iGameType = result.iGameType;
        player.m_iFreeGameNum = result.iFreeGameNum;
        player.m_lAllWin = result.lAllWin;
        player.iFreeTotalRound = result.iFreeTotalRound;
        player.iFreeTotalWin = result.lFreeTotalWin;
        player.iFreeTimes = result.iFreeTimes;

        TakeResult(result.lAllWin, result.fAddExp);
        KD_GameRule.GetInstance().ParseGameInfo(player.m_szResult, player.iGameType, player.m_szPosItems);
        player.NoteSilkData(player.m_szResult[BagCell]);
        player.NoteScatterAndWild();
        SetActCoinPos();
        CheckInsertBullMsg(player.m_lAllWin);
    }

    void InitSelectFreeGameMsg(byte[] message)
    {
        if (!TryDecode(message, IsPlayable, out SelectFreeGameNoticeDef games))
            return;
        var player = Player;
        // The award's PlayGetFreeExit keeps polling MustChooseFreeGame and goes on only once it is
        // false, so the answer and its spin counts must be stored together here.
        player.NoteAnswer();
        player.m_iFreeGameNum = games.iFreeGameNum;
        player.iFreeTotalRound = games.iFreeTotalRound;
        player.iFreeTimes = games.iFreeTimes;
        player.EndSpinsUntilBonus();
    }

    /// <summary>
    /// A coin may lie only on a board cell whose symbol is Melon or a higher id and which is not
    /// marked. The outcome of the placing is kept in m_bPlayActCoin.
    /// </summary>
    void SetActCoinPos() => Player.m_bPlayActCoin = PlaceActCoins(Player.m_szActCoinPos,
        static cell => IsOnBoard(cell) && Player.m_szResult[cell] >= (int)IconId.Melon && !Player.IsMarked(cell));

    /// <summary>
    /// The board is checked only when the bag carries wilds, since InitBaseInfoMsg ignores it
    /// otherwise. Type 0 means no bag and passes.
    /// </summary>
    bool IsPlayable(BaseInfoNoticeDef entry) =>
        CanEnter(entry.baseInfo)
        && (entry.iSpecialBagType == 0 || IsBag(entry.iSpecialBagType))
        && (!CarriesWilds(entry.iSpecialBagType) || CanBeShown(entry.szResult));

    /// <summary>
    /// A result counts only while one is awaited and no choice of free game is open. Zero free
    /// spins are valid here, as after the last one.
    /// </summary>
    bool IsPlayable(GameInfoNoticeDef result) =>
        AwaitsResult && !Player.MustChooseFreeGame
        && result is { iGameType: MainGame or FreeGame, iFreeTimes: >= 0, lAllWin: >= 0, fAddExp: >= 0 }
        && CanBeShown(result.szResult);

    /// <summary>
    /// Unlike a spin's result, an answer to the choice must grant at least one spin and name a
    /// chosen type.
    /// </summary>
    static bool IsPlayable(SelectFreeGameNoticeDef games) =>
        Player.AwaitsAnswer && Player.MustChooseFreeGame && games is { iFreeTimes: > 0, iFreeGameNum: not TypeNotChosen };

    /// <summary>Every symbol is known, and a bag lies nowhere but on its own cell.</summary>
    static bool CanBeShown(int[] board) =>
        Array.TrueForAll(board, symbol => Enum.IsDefined((IconId)symbol))
        && Array.TrueForAll(WindowCells, cell => !IsBag(board[cell]) && board[cell] != (int)IconId.Silk);
}
