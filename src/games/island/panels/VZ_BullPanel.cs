/*
 * Shows the last entry of the shared raid list for three seconds and then hides itself. Opening it
 * fills the text and head from that entry and starts the timer, which closes the toast through the
 * same ShowUI.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>A toast for the latest raid on the player's island.</summary>
public class VZ_BullPanel : BasePanel
{
    const float ShownSeconds = 3, WidestName = 120, HeadSize = 82;

    public UIUserIcon userIcon;
    public Text textContent;

    protected override void OnStart() => HideUI();

    public override void ShowUI(bool value, int depth, object objEx)
    {
        if (value)
        {
            // An empty or missing list does not match, and the toast stays as it was.
            if (Globals.lisGameStealAttackData is not [.., var latest])
                return;
            Fill(latest);
            // Drops the timer of an earlier toast, which would otherwise hide this one too soon.
            Cancel(HideUI);
            Later(ShownSeconds, HideUI);
        }
        base.ShowUI(value, depth, objEx);
    }

    public void HideUI() => ShowUI(false, 0, null);

    void Fill(GameStealAttackDataDef news)
    {
        var sentence = news.iType switch
        {
            IslandCodes.Attack => GlobeText.GetGameText("attackBull", "{0} <color=#FE6182>just attacked your base !</color>"),
            IslandCodes.Steal => GlobeText.GetGameText("stealBull", "{0} <color=#67CCFF>just stealed your money !</color>"),
            _ => "",
        };
        textContent.Text = string.Format(sentence, FitName(textContent, news.szNickName, WidestName));
        userIcon.SetUserIcon(news.iUserID, "", news.iShowID, new Vector2(HeadSize));
    }
}
