/*
 * Fills one row of a ranking. SetInfo writes the player's data, and m_bAllowChangeDiColor decides
 * whether the row also gets its own colours and other players' names are altered. SetTextExtra is
 * called separately, because the extra prize comes from the stage's data; its tip is opened by
 * ClickExtraWin and closed by PauseBubble.
 */
using System.Globalization;
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>A player's row in a ranking.</summary>
public class Vokr_RankItem : Script
{
    const float WidestName = 165;
    const int LastMedal = 3;

    static readonly Vector2 faceSize = new(50, 50);

    public UIUserIcon m_tx;
    public Text m_textName, m_textBkNum, m_textBkNum2, m_textReward, m_textRanking, m_textExtraGold, m_textExtraTip;
    public Image m_imgWordRanking, m_imgDi, m_imgPointDi, m_imgSignAdd;
    public Skeleton m_spiExtraWin;
    public bool m_bAllowClickExtra, m_bAllowChangeDiColor;

    public RankData m_vokrRankData { get; private set; }

    public void SetInfo(RankData data)
    {
        m_vokrRankData = data;
        m_tx.SetUserIcon(data.m_iUserId, "", data.m_iShowId, faceSize);
        // Both texts get the points; FixInfo chooses which of them is seen.
        m_textBkNum.Text = m_textBkNum2.Text = $"{data.m_lPoint}";
        m_textReward.Text = ShortMoney(data.m_lReward);
        SetRankingOrder(data.m_iRankNum);
        if (m_bAllowChangeDiColor)
            FixInfo(data);
        else
            SetTextNameSize(data.m_strName);
    }

    /// <summary>Shows the extra prize of the first rank. True when this row has one.</summary>
    public bool SetTextExtra(VokrTableStageData stage, int iRankNum)
    {
        // A reused row may still have its tip open from its last use, so it is closed before the
        // rank is checked.
        PauseBubble();
        ShowGroup(iRankNum == 1, m_spiExtraWin);
        if (iRankNum != 1)
            return false;
        m_textExtraGold.Text = ShortMoney(stage.GetExtraReward(iRankNum));
        if (m_bAllowClickExtra)
            Restart(m_spiExtraWin, "jump", true);
        var isReached = stage.GetExtraWin(iRankNum);
        // The skin and the tip follow the same condition: once the extra prize is reached, the tip
        // no longer names the amount lExtraWin.
        m_spiExtraWin.Skin = isReached ? "liang" : "an";
        m_textExtraTip.Text = isReached
            ? TextOf(Vokr_GameText.VokrWillWin2)
            : TextOf(Vokr_GameText.VokrWillWin1, ShortMoney(stage.lExtraWin));
        return true;
    }

    /// <summary>
    /// Hides the children but leaves the row itself active, so that it can stand as an empty place
    /// in the list.
    /// </summary>
    public void SetInfoNull()
    {
        foreach (var child in Object.Children)
            child.Active = false;
    }

    public void ClickExtraWin() => ShowGroup(true, m_textExtraTip);

    public void PauseBubble() => ShowGroup(false, m_textExtraTip);

    protected override void OnCreate()
    {
        ShowGroup(false, m_spiExtraWin);
        Show(false, m_textBkNum2);
        // The flag is read here once, so setting it after creation does not make the prize
        // clickable.
        m_spiExtraWin.Touchable = m_bAllowClickExtra;
        if (m_bAllowClickExtra)
            SetClickHandler(m_spiExtraWin.Object.Get<Button>(), ClickExtraWin);
    }

    /// <summary>Shows the name and shortens one that is too wide, without splitting accented letters or emoji.</summary>
    void SetTextNameSize(string name)
    {
        // Tags are removed before measuring and cutting, since a cut inside a tag would leave a
        // broken one in the text.
        var letters = new StringInfo(BulletinText.WithoutTags(name));
        var length = letters.LengthInTextElements;
        m_textName.Text = letters.String;
        // One text element is dropped at a time until the name fits into 165 units, but the first
        // is kept. The dots are added afterwards and are not part of the measured width.
        while (length > 1 && m_textName.PreferredWidth > WidestName)
            m_textName.Text = letters.SubstringByTextElements(0, --length);
        if (length < letters.LengthInTextElements)
            m_textName.Text += "..";
    }

    void SetRankingOrder(int rank)
    {
        // Ranks 1 to 3 show a medal picture, 4 and above a text, and a rank below 1 a dash.
        var hasMedal = rank is >= 1 and <= LastMedal;
        Show(hasMedal, m_imgWordRanking);
        Show(!hasMedal, m_textRanking);
        if (hasMedal)
            m_imgWordRanking.Sprite = UISpriteAtlas.GetSprite($"wokr_rank_{rank}");
        m_textRanking.Text = rank < 1 ? "-" : RankText(rank);
    }

    void FixInfo(RankData data)
    {
        var isOwn = data.m_iUserId == Player.iUserID;
        SetTextNameSize(isOwn ? data.m_strName : NameOfOther(data.m_strName ?? ""));
        // The colour is added after the shortening, because SetTextNameSize removes tags and would
        // take the colour away.
        m_textName.Text = BulletinText.Tint(m_textName.Text, isOwn ? "#9E4600" : "#1F3BC8");
        m_imgDi.Sprite = UISpriteAtlas.GetSprite(isOwn ? "wokr_rank_xinxi_r" : "wokr_rank_xinxi_b");
        m_imgPointDi.Sprite = UISpriteAtlas.GetSprite(isOwn ? "wokr_rank_bk_di_r" : "wokr_rank_bk_di_b");
        m_imgSignAdd.Sprite = UISpriteAtlas.GetSprite(isOwn ? "wokr_rank_lw_c" : "wokr_rank_lw_a");
        // The own row and the others use different point texts, so exactly one of the two is
        // visible.
        Show(!isOwn, m_textBkNum);
        Show(isOwn, m_textBkNum2);
    }

    static string NameOfOther(string name) => Player.iLoginType != 0 ? Formats.GetFixName(name) : Formats.GetNameSubSapce(name);
}
