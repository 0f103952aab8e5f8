using System.Globalization;
using ProjectBase.Common.Global;
using static Slot_Base.Slot_Active_GameDefine;

namespace Slot_Base;

/// <summary>
/// The player in the treasure hunt: his keys, his board of twelve chests, and the letters that he keeps from round to round.
/// </summary>
public class VokrPlayerData
{
    /// <summary>Seconds between two requests for the same ranking; an unanswered one may be repeated sooner.</summary>
    const float RankPause = 300, RankRetryPause = 8;

    public float m_fKeyFill;
    public long m_lKeyNum;

    /// <summary>1: new keys have still to fly to the button.</summary>
    public int m_iKeyFly;

    /// <summary>The chosen gear, and the keys that one opening costs at it.</summary>
    public int m_iBetIndex, m_iBetKeyNum;
    public List<VokrPlayerStageData> m_listStageData = [.. Enumerable.Range(0, VokrSymbols.Stages).Select(_ => new VokrPlayerStageData())];

    /// <summary>As the server knows it; -1 when the guide is done.</summary>
    public int m_iGuideState;

    /// <summary>0 no round, 1 chests are opened one by one, 2 that round is paid, 3 all were opened at once and are paid.</summary>
    public int m_iGameState;

    // 1 for each chest that is open, each letter that is held, and each chest that was tapped.
    public int[] m_szOpendPos = new int[VokrSymbols.Chests];
    public int[] m_szOpendJpWord = new int[VokrSymbols.Letters];
    public int[] m_szClicked = new int[VokrSymbols.Chests];

    /// <summary>The symbol in each chest; after all were opened at once, how many there were of each symbol.</summary>
    public int[] m_szGameResult = new int[VokrSymbols.Chests];

    // What the last opening brought.
    public int m_iWinSkinId, m_iWinSkinNum;
    public long m_lWinGoldNum;

    /// <summary>1: the round's opening was asked for, and it was answered.</summary>
    public int m_iOpenReqEd, m_iOpenNoticeEd;

    /// <summary>Game time of the last request to open chests.</summary>
    public float m_fOpenReqTime;

    /// <summary>Chests that wait for the answer.</summary>
    public List<int> m_listOpen = [];
    public int m_iAllowChangeBet, m_iOpendNum, m_iNeedOpenRankPanel;

    /// <summary>Rewards that have still to be shown.</summary>
    public List<VokrRewardData> m_listRewardData = [];

    static int UserId => GlobeData.GetInstance().GetMobrixUserLoginData().iUserID;

    public void ResetRoundData()
    {
        ResetDataAfterSettlement();
        Array.Clear(m_szOpendJpWord);
    }

    /// <summary>The letters stay for the next round.</summary>
    public void ResetDataAfterSettlement()
    {
        m_iGameState = m_iWinSkinId = m_iWinSkinNum = m_iOpenReqEd = m_iOpenNoticeEd = m_iOpendNum = 0;
        m_lWinGoldNum = 0;
        Array.Clear(m_szClicked);
        Array.Clear(m_szOpendPos);
        Array.Clear(m_szGameResult);
        m_listOpen.Clear();
        m_iAllowChangeBet = 1;
    }

    public void NoteActCoinNum(long iAddNum) => m_lKeyNum += iAddNum;

    public bool NeedReqRank(int iStage)
    {
        var stage = m_listStageData[Math.Clamp(iStage, 1, VokrSymbols.Stages) - 1];
        var pause = stage.m_iRankNoticeEd == 1 ? RankPause : RankRetryPause;
        return stage.m_fReqRankTime == 0 || Time.Real - stage.m_fReqRankTime >= pause;
    }

    /// <summary>How often there is each symbol when the result names that of each chest. Held letters count as well.</summary>
    public Dictionary<int, int> CalSingleRoundIdNum(int[] iResult) =>
        WithLetters(iResult.Take(VokrSymbols.Chests).Select(symbol => (symbol, 1)));

    /// <summary>The same when the result counts the symbols.</summary>
    public Dictionary<int, int> CalMergeRoundIdNum(int[] iResult) =>
        WithLetters(iResult.Select((count, index) => (index + 1, count)));

    Dictionary<int, int> WithLetters(IEnumerable<(int Symbol, int Count)> found)
    {
        var held = m_szOpendJpWord.Select((flag, letter) => (letter + VokrSymbols.FirstLetter, flag == 1 ? 1 : 0));
        var counts = new Dictionary<int, int>();
        foreach (var (symbol, count) in found.Concat(held))
            counts[symbol] = counts.GetValueOrDefault(symbol) + count;
        return counts;
    }

    /// <summary>A complete word has used up one of each of its letters.</summary>
    public void CalJpIdNum(Dictionary<int, int> dicIdNum, Dictionary<int, int> dicJpNum)
    {
        for (var letter = 0; letter < VokrSymbols.Letters; letter++)
        {
            var found = dicIdNum.GetValueOrDefault(letter + VokrSymbols.FirstLetter);
            var used = dicJpNum.GetValueOrDefault(letter / VokrSymbols.WordLength);
            m_szOpendJpWord[letter] = found > used ? 1 : 0;
        }
    }

    // The host's preferences remember what the server doesn't: chests opened in a running round, and how far the guide came.

    /// <summary>Null when nothing is stored.</summary>
    public string ReadVokrBkOpenState(int iActiveId) =>
        Slot_Base_CocosProfiles.GetInstance().m_dicXml.GetValueOrDefault(ChestKey(iActiveId));

    public void WriteVokrBkOpenState(int iActiveId, int[] szState) =>
        Slot_Base_CocosProfiles.GetInstance().WriteSlotUserDefault(ChestKey(iActiveId), string.Join(',', szState));

    public int ReadVokrGuideState(int iActiveId)
    {
        if (m_iGuideState == GuideDone)
            return GuideDone;
        var stored = Slot_Base_CocosProfiles.GetInstance().m_dicXml.GetValueOrDefault(GuideKey(iActiveId));
        return int.TryParse(stored, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var step) ? step : 0;
    }

    public void WriteVokrGuideState(int iActiveId, int iGuideIndex) =>
        Slot_Base_CocosProfiles.GetInstance().WriteSlotUserDefault(GuideKey(iActiveId), iGuideIndex.ToString(CultureInfo.InvariantCulture));

    static string ChestKey(int activity) => $"slot_wokr_icon_user_{UserId}_activity_{activity}";
    static string GuideKey(int activity) => $"slot_user_{UserId}_activity_{activity}_guide";
}
