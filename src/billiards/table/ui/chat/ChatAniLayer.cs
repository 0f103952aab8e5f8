/*
 * Routes a phrase or emote id to the bubble or emote view of the seat that sent it. OnCreate binds
 * the four views and must run before the other methods. Each view ends its own display by time,
 * while ClearAllAni ends them all at once.
 */
using static Billiards.CueTableItem;

namespace Billiards;

/// <summary>What the players say, beside their cards: one phrase and one emote for each seat.</summary>
public class ChatAniLayer : Script
{
    EB_ChatQuickWord m_selfWord, m_otherWord;
    EB_ChatFaceAni m_selfFaceAni, m_otherFaceAni;

    public int BaseOrder { get; set; }

    /// <summary>How much wider than its phrase a bubble's text is made.</summary>
    protected virtual float ExtraWidth => 0;

    protected override void OnCreate()
    {
        m_selfWord = Object.Child("Self_QuickWord").Add<EB_ChatQuickWord>();
        m_otherWord = Object.Child("Other_QuickWord").Add<EB_ChatQuickWord>();
        // ExtraWidth is read only here, so an override that changes its value later has no effect
        // on the bubbles.
        m_selfWord.ExtraWidth = m_otherWord.ExtraWidth = ExtraWidth;
        m_selfFaceAni = Object.Child("Self_FaceAni").Add<EB_ChatFaceAni>();
        m_otherFaceAni = Object.Child("Other_FaceAni").Add<EB_ChatFaceAni>();
    }

    public void ClearAllAni()
    {
        m_selfWord.Hide();
        m_otherWord.Hide();
        m_selfFaceAni.ClearAllAni();
        m_otherFaceAni.ClearAllAni();
    }

    public void ShowChatQuickWord(int iLocalTablePos, int iID)
    {
        // Without this check, an unknown seat would fall through to the opponent's bubble.
        if (iLocalTablePos is OwnSeat or OtherSeat)
            (iLocalTablePos == OwnSeat ? m_selfWord : m_otherWord).Show(iID);
    }

    public void ShowChatFaceAni(int iLocalTablePos, int iID)
    {
        if (iLocalTablePos is OwnSeat or OtherSeat)
            (iLocalTablePos == OwnSeat ? m_selfFaceAni : m_otherFaceAni).Show(iID);
    }
}
