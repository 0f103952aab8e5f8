/*
 * Fills a card with one seated player's name, money, record and ID, and offers buttons that throw
 * props at that player. OnCreate finds the card's parts and builds the prop rows once; Show may
 * then be called again and again for different seats. Each Show passes the seat to the buttons,
 * which send it along with their prop. Texts must be set before Show reaches an occupied seat.
 */
using System.Numerics;

namespace Billiards;

/// <summary>A player's card. It has a row of ordinary props, and one of VIP props, where its layout holds the row's first button.</summary>
public class EB_PlayerDetailInfo : Script
{
    const int ThreeDigitMoney = 33;
    const float ButtonStep = 76;

    /// <summary>
    /// Holds the buttons of both rows, so that Show can point them at a new seat together.
    /// </summary>
    readonly List<EB_PlayerEmotion> propButtons = [];

    Text m_textName, m_textMoney, m_textTotalGameNum, m_textWinRate, m_textID;
    Image m_imgSex;
    HeadIcon m_headIcon;

    internal CardTexts Texts { get; set; }

    protected override void OnCreate()
    {
        var card = Object.Child("ImgBg");
        m_textName = card.Child("Text_Name").Get<Text>();
        m_textMoney = card.Child("TextMoney").Get<Text>();
        m_textTotalGameNum = card.Child("Text_Num").Get<Text>();
        m_textWinRate = card.Child("Text_WinRate").Get<Text>();
        m_textID = card.Child("Text_ID").Get<Text>();
        m_imgSex = card.Child("ImgSexType").Get<Image>();
        m_headIcon = card.Child("HeadIcon/HeadIcon_Mask").Add<HeadIcon>();
        card.Child("LevelIcon").Active = false;
        // This trigger has no handlers. It keeps touches from the layer behind, which would close the card.
        card.Child("SwallowTouchArea").GetOrAdd<EventTrigger>();
        AddPropRow(card.Child("Button_DJ/1"), firstType: 1);
        // The second row's numbers go on where the first row's end, because SetEmotionType takes
        // one running number for both.
        AddPropRow(card.Child("Button_DJ/7"), firstType: 1 + ThrownProp.PerRow);
    }

    /// <summary>Stays hidden for an empty seat.</summary>
    public void Show(int iLocalTablePos)
    {
        // Hiding first means an empty seat leaves no earlier player's card on view.
        Hide();
        if (TableUi.Player(iLocalTablePos) is not { } player)
            return;
        Object.Active = true;
        TableUi.ShowPlayer(player, m_headIcon, m_textName);
        m_textMoney.Text = CommonMethod.MoneyString(player.iMoney, ThreeDigitMoney);
        m_textTotalGameNum.Text = PlayerCardFormat.Labelled(AG_GameText.GetText(Texts.Games), $"{player.m_iAllNum}");
        var rate = PlayerCardFormat.WinRate(player.m_iWinNum, player.m_iAllNum);
        m_textWinRate.Text = PlayerCardFormat.Labelled(AG_GameText.GetText(Texts.WinRate), rate);
        // The player's own ID is shown in full, another player's only in its hidden form.
        var id = iLocalTablePos == CueTableItem.OwnSeat ? $"{player.iUserID}" : CommonMethod.GetHideIDString(player.iUserID);
        m_textID.Text = $"ID:{id}";
        PlayerCardFormat.ShowSex(m_imgSex, player.iSexType);
        // Without this the buttons would still throw at the seat shown before.
        foreach (var button in propButtons)
            button.LocalTablePos = iLocalTablePos;
    }

    public void Hide() => Object.Active = false;

    void AddPropRow(SceneObject first, int firstType)
    {
        // A layout without this button simply gets no such row.
        if (first == null)
            return;
        for (var place = 0; place < ThrownProp.PerRow; place++)
        {
            // The layout's own button takes place 0 and the others are copies of it beside it. The
            // first copy is made after that button has been given its script, so GetOrAdd is used
            // below to avoid adding a second one.
            var button = place == 0 ? first : first.Copy(first.Parent);
            button.Name = $"{firstType + place}";
            // Counted from the first button, which itself moves by 0: place 2 lies 2 * 76 = 152
            // units to its right.
            button.LocalPosition = first.LocalPosition + new Vector3(place * ButtonStep, 0, 0);
            var prop = button.GetOrAdd<EB_PlayerEmotion>();
            prop.SetEmotionType(firstType + place);
            propButtons.Add(prop);
        }
    }
}
