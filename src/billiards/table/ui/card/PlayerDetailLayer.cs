/*
 * Shows one of three cards for a tapped seat and closes it on a tap that reaches this layer.
 * OnCreate builds the cards and ends hidden. Show starts from Hide, so at most one card is open,
 * and a press sets a flag that the release needs in order to close.
 */
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The numbers of the game's texts that label a player's record.</summary>
public readonly record struct CardTexts(int Games, int WinRate);

/// <summary>Opens a player's card when his head is tapped. A tap beside the card closes it.</summary>
public abstract class PlayerDetailLayer : Script
{
    EB_PlayerDetailInfo m_selfInfo, m_otherInfo, m_oternInfo_VIP;
    bool m_bPointerDownClose;

    protected abstract CardTexts Texts { get; }

    static bool IsViewerVip => GlobeData.GetInstance().GetVip(GDUtil.myPlay.iTotalInfullNum) >= 1;

    protected override void OnCreate()
    {
        var trigger = Object.GetOrAdd<EventTrigger>();
        trigger.Down.Add(EventTrigger_OnDown);
        trigger.Up.Add(EventTrigger_OnPointerUp);
        m_selfInfo = AddCard("Self");
        m_otherInfo = AddCard("Other");
        m_oternInfo_VIP = AddCard("Other_VIP");
        Hide();
    }

    /// <summary>
    /// A seat that is neither the own nor the other one just leaves the layer closed.
    /// </summary>
    public void Show(int iLocalTablePos)
    {
        Hide();
        if (iLocalTablePos is not (CueTableItem.OwnSeat or CueTableItem.OtherSeat))
            return;
        Object.Active = true;
        // The viewer's own VIP level picks the opponent's card, not the opponent's level.
        var opponentsCard = IsViewerVip ? m_oternInfo_VIP : m_otherInfo;
        (iLocalTablePos == CueTableItem.OwnSeat ? m_selfInfo : opponentsCard).Show(iLocalTablePos);
    }

    public void Hide()
    {
        // Clearing the flag makes a release count only if its press came after the last Show or
        // Hide.
        Object.Active = m_bPointerDownClose = false;
        m_selfInfo.Hide();
        m_otherInfo.Hide();
        m_oternInfo_VIP.Hide();
    }

    EB_PlayerDetailInfo AddCard([ContentName("child")] string name)
    {
        var card = Object.Child(name).Add<EB_PlayerDetailInfo>();
        // Texts is read once per card, during OnCreate, so a subclass must have it ready by then.
        card.Texts = Texts;
        return card;
    }

    void EventTrigger_OnDown(UiEventData eventData) => m_bPointerDownClose = true;

    void EventTrigger_OnPointerUp(UiEventData eventData)
    {
        if (!m_bPointerDownClose)
            return;
        Hide();
        BLD_SoundManage.PlayBtnSound();
    }
}
