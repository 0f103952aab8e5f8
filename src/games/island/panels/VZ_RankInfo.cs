/*
 * Fills a ranking line from one entry: a medal or a number for the place, then name, stars and
 * head. VZ_RankPanel uses it for the list and for the player's own line.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>One line of the ranking.</summary>
public class VZ_RankInfo : Script
{
    const int LastNumberedRank = 100;
    const float WidestName = 200, HeadSize = 88;

    /// <summary>The medals of the first three.</summary>
    public Image[] imageRankNum;
    public UIUserIcon userIcon;
    public Text textRankNum, textNickName, textRankValue;

    public CorvessaRankDef corVessaRank { get; private set; }

    public void SetRankInfo(CorvessaRankDef entry)
    {
        corVessaRank = entry;
        var rank = entry.iRankNum;
        for (var medal = 0; medal < imageRankNum.Length; medal++)
            imageRankNum[medal].Object.Active = rank == medal + 1;
        // The number stands in where there is no medal. With three medals, rank 2 hides it, 4
        // shows "4", 101 shows "100+" and -1 shows "--".
        textRankNum.Object.Active = rank < 0 || rank > imageRankNum.Length;
        textRankNum.Text = rank < 0 ? "--" : rank > LastNumberedRank ? $"{LastNumberedRank}+" : $"{rank}";
        textNickName.Text = FitName(textNickName, entry.szNickName, WidestName);
        textRankValue.Text = MoneyText(entry.iStar, Abbreviated);
        userIcon.SetUserIcon(entry.iUserID, "", entry.iShowID, new Vector2(HeadSize));
    }
}
