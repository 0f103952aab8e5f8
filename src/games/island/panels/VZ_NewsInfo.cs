using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>One tile of the news.</summary>
public class VZ_NewsInfo : Script
{
    const float WidestCaption = 100, WidestNameInText = 160, HeadSize = 88;

    /// <summary>Seconds in a second, minute, hour, day and month. A text's key ends in the number of its unit.</summary>
    static readonly int[] units = [1, 60, 3_600, 86_400, 2_592_000];

    public UIUserIcon userIcon;
    public Image imageThiefBG, imageBombBG, imageThief, imageBomb;
    public Text textNickName, textContent;

    public GameStealAttackDataDef gameStealAttackData { get; private set; }

    public void SetNewsInfo(GameStealAttackDataDef news)
    {
        gameStealAttackData = news;
        SlotUi.Show(news.iType == Steal, imageThiefBG, imageThief);
        SlotUi.Show(news.iType == Attack, imageBombBG, imageBomb);
        textNickName.Text = FitName(textNickName, news.szNickName, WidestCaption);
        userIcon.SetUserIcon(news.iUserID, "", news.iShowID, new Vector2(HeadSize));
        // A tile from the pool still has its former text.
        textContent.Text = "";
        if (news.iType == Attack)
            SetAttackContent(news.szNickName, news.iTime);
        else if (news.iType == Steal)
            SetStealContent(news.szNickName, news.iTime);
    }

    public void SetStealContent(string nickName, int iTime) => SetContent("stealNews", nickName, iTime);

    public void SetAttackContent(string nickName, int iTime) => SetContent("attackNews", nickName, iTime);

    /// <summary>The number of the largest unit that fits into the age, from 1, and how many of it have passed, at least one.</summary>
    internal static (int Unit, int Count) AgeIn(int seconds)
    {
        var unit = Math.Max(0, Array.FindLastIndex(units, length => length <= seconds));
        return (unit + 1, Math.Max(1, seconds / units[unit]));
    }

    void SetContent(string keyStart, string nickName, int time)
    {
        var (unit, count) = AgeIn(Player.GetServerTime() - time);
        var name = FitName(textContent, nickName, WidestNameInText);
        textContent.Text = string.Format(GlobeText.GetGameText(keyStart + unit, ""), name, count);
    }
}
