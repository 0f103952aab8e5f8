/*
 * Fills the summary card: InitEff chooses the model for the picture and the stage,
 * PlayYouWinAppear activates the card and writes the number of games, and PlayYouWinDisAppear
 * starts the closing clip.
 */
namespace Characters;

/// <summary>Sums up a series of free games, beside a picture of the character.</summary>
public class WQ_Eff_YouWin : ConfirmCard
{
    public RawImage m_rawimgPic;
    public Text m_textFreeTimes, m_textYouWinNum;
    public StateMachine m_aniYouWin;
    public WQ_Stage Stage;

    public void InitEff(int iModelId)
    {
        SetModelPic(BuiltInCharacter);
        SetModelPic(iModelId);
    }

    public void SetModelPic(int iModelId)
    {
        WQ_ModelRes.ShowPicture(m_rawimgPic, WQ_ModelRes.GetYouWinPic(iModelId));
        Stage.SetModel(iModelId);
    }

    public void PlayYouWinAppear(int iFreeTimes)
    {
        Object.Active = true;
        Stage.Play("scatter", "prize");
        // The sum starts at 0; this class writes no other value to it.
        m_textYouWinNum.Text = "0";
        m_textFreeTimes.Text = $"{iFreeTimes}";
        SetUnAllowClick();
    }

    public void PlayYouWinDisAppear() => m_aniYouWin.Play(WQ_AnimState.qw_anim_youwin_disappear);
}
