/*
 * Turns clicks on the chat panel's phrases and emotes into calls to the mediator. Each item gets
 * its id from the panel after OnCreate has bound its view. Until a valid id arrives, the id stays
 * -1 and clicks do nothing.
 */
namespace Billiards;

/// <summary>A phrase on the chat panel.</summary>
public class EB_ChatWord : Script
{
    Text m_textWord;
    int m_iWordID = -1;

    protected override void OnCreate()
    {
        m_textWord = Object.Child("Text").Get<Text>();
        Object.Get<Button>().Click.Add(OnClick_Word);
    }

    public void SetWrodInfo(int iID)
    {
        // With nine choices, ids 0 to 8 pass; -1 or 9 leaves the former id and text in place.
        if (iID is < 0 or >= EB_ChatData.Choices)
            return;
        m_iWordID = iID;
        m_textWord.Text = EB_ChatData.GetChatWord(iID);
    }

    public void OnClick_Word()
    {
        if (m_iWordID < 0)
            return;
        BLD_SoundManage.PlayBtnSound();
        CueMediator.Current.CallBack_ChatQuickWord(m_iWordID);
    }
}

/// <summary>An emote on the chat panel.</summary>
public class EB_ChatEmotion : Script
{
    Skeleton m_rigmoAni;
    int m_iEmotionID = -1;

    protected override void OnCreate()
    {
        m_rigmoAni = Object.Get<Skeleton>();
        Object.Get<Button>().Click.Add(OnClick_Emotion);
    }

    public void SetEmotionID(int iID)
    {
        // PlayEmote returns false for an unknown id without touching the view, so picture and id
        // stay in step.
        if (EB_ChatData.PlayEmote(m_rigmoAni, iID))
            m_iEmotionID = iID;
    }

    public void OnClick_Emotion()
    {
        if (m_iEmotionID < 0)
            return;
        BLD_SoundManage.PlayBtnSound();
        CueMediator.Current.CallBack_ChatFaceAni(m_iEmotionID);
    }
}
