/*
 * Holds the lists in memory and passes them to ListCache, which reads and writes their files.
 * Loading empties a list and refills it through the same Add methods that other callers use, so
 * their rules hold for stored records too. Changes stay in memory until the matching Save method
 * is called. News and friends are stored under a user's number, while the ranking has one file for
 * all users.
 */
using ProjectBase.Game.SCommon.Logic.VO;

namespace GameLogic.Corvessa;

/// <summary>News, friends and ranking. Each list is mirrored in a file, so that it shows at once at the next visit.</summary>
public class VZ_GlobalParams : S_GlobalParams
{
    public const int MAX_STEAL_ATTACK_DATA_NUM = 50;

    const string RankFile = "vzq.dat", RankTimeKey = "last_get_vzq_time";

    /// <summary>Oldest first.</summary>
    public readonly List<GameStealAttackDataDef> lisGameStealAttackData = [];
    public readonly List<CorvessaFriendDef> lisCorvessaFriend = [];
    public readonly List<CorvessaRankDef> lisCorvessaRank = [];

    public override void SyncData(string strSceneName) => TakeLoginRecord();

    public void ClearGameStealAttackData() => lisGameStealAttackData.Clear();
    public void ClearCorvessaFriend() => lisCorvessaFriend.Clear();
    public void ClearCorvessaRank() => lisCorvessaRank.Clear();

    /// <summary>
    /// Keeps the newest 50. With 50 in the list, the one at index 0 goes before the new one is
    /// appended, which relies on the order from oldest to newest.
    /// </summary>
    public void AddGameStealAttackData(GameStealAttackDataDef news)
    {
        if (lisGameStealAttackData.Count >= MAX_STEAL_ATTACK_DATA_NUM)
            lisGameStealAttackData.RemoveAt(0);
        lisGameStealAttackData.Add(news);
    }

    public void AddCorvessaFriend(CorvessaFriendDef friend) => lisCorvessaFriend.Add(friend);
    public void AddCorvessaRank(CorvessaRankDef row) => lisCorvessaRank.Add(row);

    /// <summary>Updates a player's island in all news and friend records about him.</summary>
    public void UpdateGameInfo(int iUserID, string szGameInfo)
    {
        // The records are changed in place, so the files keep the old island until the lists are
        // saved.
        foreach (var news in lisGameStealAttackData.Where(news => news.iUserID == iUserID))
            news.szGameInfo = szGameInfo;
        foreach (var friend in lisCorvessaFriend.Where(friend => friend.iUserID == iUserID))
            friend.szGameInfo = szGameInfo;
    }

    /// <summary>
    /// A file with more than the maximum leaves only its last records, because each line passes
    /// through the limit in the Add method.
    /// </summary>
    public void LoadGameStealAttackData(int iUserID) =>
        ListCache.Load<GameStealAttackDataDef>(NewsFile(iUserID), ClearGameStealAttackData, AddGameStealAttackData);

    public void LoadCorvessaFriend(int iUserID) =>
        ListCache.Load<CorvessaFriendDef>(FriendFile(iUserID), ClearCorvessaFriend, AddCorvessaFriend);

    public void LoadCorvessaRank() => ListCache.Load<CorvessaRankDef>(RankFile, ClearCorvessaRank, AddCorvessaRank);

    public void SaveGameStealAttackData(int iUserID) => ListCache.Save(NewsFile(iUserID), lisGameStealAttackData);
    public void SaveCorvessaFriend(int iUserID) => ListCache.Save(FriendFile(iUserID), lisCorvessaFriend);
    public void SaveCorvessaRank() => ListCache.Save(RankFile, lisCorvessaRank);

    // When the lists were last asked for, in seconds of the server's clock.
    public int GetLastGetCorvessaFriendTime(int iUserID) => GetTime(FriendTimeKey(iUserID));
    public void SetLastGetCorvessaFriendTime(int iUserID, int iTime) => SetTime(FriendTimeKey(iUserID), iTime);
    public int GetLastGetCorvessaRankTime() => GetTime(RankTimeKey);
    public void SetLastGetCorvessaRankTime(int iTime) => SetTime(RankTimeKey, iTime);

    static string NewsFile(int user) => $"pwen_{user}.dat";
    static string FriendFile(int user) => $"vzx_{user}.dat";
    static string FriendTimeKey(int user) => $"last_get_vzx_time_{user}";

    /// <summary>
    /// A 0 in Prefs counts as not set, and UserPrefs is asked instead. The result is 0 only when
    /// neither has a time.
    /// </summary>
    static int GetTime(string key) => Prefs.GetInt(key) is not 0 and var time ? time : UserPrefs.GetInt(key, 0);

    /// <summary>
    /// Writes to both stores, so that GetTime finds the time in UserPrefs when Prefs has none.
    /// </summary>
    static void SetTime(string key, int time)
    {
        Prefs.SetInt(key, time);
        Prefs.Save();
        UserPrefs.SetInt(key, time, true);
    }
}
