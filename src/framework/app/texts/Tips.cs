namespace ProjectBase.Common.Global;

/// <summary>The framework's message-box texts; each name is a key of the base texts.</summary>
public enum Tips
{
    loading,
    networkException,
    roomFull,
    loginInOtherDevice,
    connectFail,
    gameIsClosed,
    roomIsFull,
    maintenance,
    roomNotOpen,
    accountInOtherGames,
    networkUnstable,
    disconnect,
    lackOfGold,
    /// <summary>This text contains an amount.</summary>
    tooMuchMoney,
    getOrder,
    failToGetOrder,
    getChargeResult,
    getChargeResultTimeOut,
    askIfPayOK,
    lackOfGoldRecharge,
    higherGold,
    payFail,
    paySuccess,
    lackOfGoldGet,
    backTip,
    logout,
    logoutPlayGame,
    reduceQuality,
    lackOfGoldLobby,
    shopTitle,
    loadingTips,
    /// <summary>At a billiards table: the exit question, the lobby's question, and the greeting on the way back.</summary>
    leaveMatch,
    matchWaits,
    backAtMatch,
    concedeFrame,
}
