/*
 * Turns a Slot_Base_PrizeLine into display data, and that data into texts and pictures.
 * SetBetIndex comes first, then one of the two Cal methods, and only then the text getters and
 * CreateImg, which read what that call stored. The shared instance keeps one record for lines and
 * one for ways, and m_bIsLineGame decides which of them the general getters and CreateImg use.
 * Missing input is logged and gives null or no pictures.
 */
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

/// <summary>
/// Prepares the texts with which the bottom bar describes the current win line: text on the left, the symbol's picture, text on the
/// right.
/// </summary>
public class Slot_Base_PlayWinInfo
{
    static Slot_Base_PlayWinInfo ms_instance;

    /// <summary>Whether the game has numbered paylines. Otherwise the texts describe ways.</summary>
    public bool m_bIsLineGame;
    /// <summary>
    /// Selects the unit bet by which Fill scales the amounts, so a change affects only records that
    /// are filled afterwards.
    /// </summary>
    public int m_iBetIndex;
    public PlayWinInfo m_lineGameData, m_wayGameData;

    public static Slot_Base_PlayWinInfo GetInstance() => ms_instance ??= new();

    public void SetBetIndex(int iBetIndex) => m_iBetIndex = iBetIndex;

    /// <param name="strSprName">The name of the symbol's picture, with {0} in place of the symbol's number.</param>
    public PlayWinInfo CalLineGameWinData(Slot_Base_PrizeLine prizeLine, int iExtraMul, string strSprName)
    {
        m_bIsLineGame = true;
        if (!Exists(prizeLine, "CalLineGameWinData prizeLine"))
            return null;
        // The record is created once and refilled later, so a caller that keeps the returned
        // object sees it change with the next line win.
        Fill(m_lineGameData ??= new(), prizeLine, iExtraMul, strSprName);
        // Only payline wins need the line's index, which GetLineGameStrLeft shows.
        m_lineGameData.m_iRuleId = prizeLine.iRuleId;
        return m_lineGameData;
    }

    public PlayWinInfo CalWayGameWinData(Slot_Base_PrizeLine prizeLine, int iExtraMul, string strSprName)
    {
        if (!Exists(prizeLine, "CalWayGameWinData prizeLine"))
            return null;
        Fill(m_wayGameData ??= new(), prizeLine, iExtraMul, strSprName);
        return m_wayGameData;
    }

    void Fill(PlayWinInfo data, Slot_Base_PrizeLine line, int extraMultiple, string spriteName)
    {
        // Prizes are in pay-table units, and the unit bet turns them into amounts. A unit bet of 0
        // counts as 1, which leaves them unscaled. The scale is a long, so the products are
        // computed in 64 bits.
        var unitBet = GDUtil.TableItem<S_TableItem>().GetBetScopes(m_iBetIndex);
        long scale = unitBet == 0 ? 1 : unitBet;
        data.ResetData();
        data.m_iLineType = line.iLineType;
        data.m_iCount = line.iCount;
        data.m_iExtraMul = extraMultiple;
        data.m_iBasePrize = line.iBasePrize * scale;
        data.m_lPrize = line.lPrize * scale;
        // Recovers the multiplier from the total, and skips the division when a divisor is 0. A
        // base of 50, 2 ways and a prize of 300 give 300 / 2 / 50 = 3. The division drops any
        // remainder.
        if (data.m_iCount != 0 && data.m_iBasePrize != 0)
            data.m_iMul = (int)(data.m_lPrize / data.m_iCount / data.m_iBasePrize);
        // A symbol without a picture leaves the list without an entry, and the texts still work.
        if (UISpriteAtlas.GetSprite(string.Format(spriteName, line.iItemId)) is { } sprite)
            data.m_listSprite.Add(sprite);
    }

    public string GetGameStrLeft(bool isMultiple) => m_bIsLineGame ? GetLineGameStrLeft(isMultiple) : GetWayGameStrLeft();
    public string GetGameStrRight() => m_bIsLineGame ? GetLineGameStrRight() : GetWayGameStrRight();

    public string GetLineGameStrLeft(bool isMultiple)
    {
        if (!Exists(m_lineGameData, "GetLineGameStr data"))
            return null;
        // The index starts at 0, so the first payline is shown as 1. Without isMultiple, the
        // number of matched symbols is shown instead.
        return isMultiple ? $"{Line} {m_lineGameData.m_iRuleId + 1}" : $"{m_lineGameData.m_iLineType}";
    }

    public string GetWayGameStrLeft() => Exists(m_wayGameData, "GetWayGameStr data") ? $"{m_wayGameData.m_iLineType}" : null;

    public string GetLineGameStrRight()
    {
        var data = m_lineGameData;
        if (!Exists(data, "GetLineGameStr data"))
            return null;
        // Both multipliers are added, not multiplied. Below 2 there is no factor worth showing, so
        // the text has the total; otherwise it has the base prize and the factor.
        var multiple = data.m_iMul + data.m_iExtraMul;
        return multiple < 2 ? $"{Wins} {Short(data.m_lPrize)}" : $"{Wins} {Short(data.m_iBasePrize)} x{multiple}  ";
    }

    public string GetWayGameStrRight()
    {
        var data = m_wayGameData;
        if (!Exists(data, "GetWayGameStr data"))
            return null;
        var multiple = data.m_iMul + data.m_iExtraMul;
        // A single way without a multiplier needs no calculation, so only the total is shown.
        if (multiple < 2 && data.m_iCount < 2)
            return $"{Wins} {Short(data.m_lPrize)}";
        // Apart from number formatting, a base of 50, 2 ways and a multiplier of 3 give "50 (x2) x
        // 3 = 300". Without a multiplier the same win reads "50 (x2) = 100".
        var factor = multiple < 2 ? "" : $" x {multiple}";
        return $"{Wins} {Short(data.m_iBasePrize)} (x{data.m_iCount}){factor} = {Short(data.m_lPrize)}";
    }

    /// <summary>Shows the pictures of the line beside the given image, as pooled copies of it.</summary>
    public void CreateImg(Image imgPre)
    {
        var data = m_bIsLineGame ? m_lineGameData : m_wayGameData;
        // Exists takes an object and so compares plain references. The test here uses the equality
        // of Image itself and passes a real null on.
        if (!Exists(data, "CreateImg m_wayGameWinData") || !Exists(imgPre == null ? null : imgPre, "CreateImg imgPre"))
            return;
        if (!Exists(data.m_listSprite, "CreateImg m_listSprite"))
            return;
        foreach (var sprite in data.m_listSprite)
        {
            var image = ScenodePoolContain.GetInstance().CreatePoolObject<Image>(imgPre.Object, imgPre.Object.Position);
            image.Sprite = sprite;
            // The native size depends on the sprite, so the sprite must be assigned first.
            image.SetNativeSize();
            image.Object.SetParent(imgPre.Object.Parent);
        }
    }

    /// <summary>
    /// Looked up at each use and not stored, so texts that are read later still take effect.
    /// </summary>
    static string Wins => GlobeText.GetBaseGameText("SlotWins", "Wins");
    static string Line => GlobeText.GetBaseGameText("SlotLine", "Line");

    static string Short(long amount) => GDUtil.GlobalParams<S_GlobalParams>().GetNumUnit(amount);

    /// <summary>
    /// Logs a missing value and returns false, so callers can leave early instead of throwing.
    /// </summary>
    static bool Exists(object value, string name)
    {
        if (value == null)
            Log.Error($"{name} = null");
        return value != null;
    }
}
