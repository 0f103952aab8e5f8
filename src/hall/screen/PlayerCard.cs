using System.Globalization;
using ProjectBase.Common.Language;

namespace Hall;

/// <summary>
/// Shows the player's name, level and money, and counts up to a new amount. In a game it is updated only for the pay page.
/// </summary>
public sealed class PlayerCard : Script, ILanguageTextInterface
{
    const float CountTime = 1.2f;

    public Text Name, Level, Vip, Money, Gems;
    public Image Progress, Face;

    /// <summary>The pictures to choose from, by number.</summary>
    public List<Image> Faces = [];

    long shown = -1;

    static Bank Bank => HallScreen.Desk.Bank;

    public void SetLanguageText(Language language) => Refresh();

    protected override void OnCreate()
    {
        Bank.Changed += OnBankChanged;
        HallScreen.Desk.VisitChanged += OnVisitChanged;
        LanguageFactory.RegisterLanguageText(this);
    }

    protected override void OnDestroy()
    {
        Bank.Changed -= OnBankChanged;
        HallScreen.Desk.VisitChanged -= OnVisitChanged;
    }

    void OnVisitChanged()
    {
        if (HallScreen.Desk.Visit is { } visit)
            visit.PayAsked += Refresh;
        else
            Refresh();
    }

    /// <summary>Servers change the account on their own threads.</summary>
    void OnBankChanged() => MainThread.Post(Refresh);

    void Refresh()
    {
        if (Object == null || HallScreen.Desk.Visit is { Unpaid: null })
            return;
        var (name, face, money, gems, experience, vip) = Bank.Read(a => (a.Name, a.Face, a.Money, a.Gems, a.Experience, a.VipLevel));
        Name.Text = name;
        Face.Sprite = Faces[Math.Clamp(face, 1, Faces.Count) - 1].Sprite;
        Level.Text = HallTexts.Get("level", (int)experience);
        Progress.FillAmount = experience - (int)experience;
        Vip.Text = string.Create(CultureInfo.InvariantCulture, $"VIP {vip}");
        Gems.Text = HallTexts.Money(gems);
        ShowMoney(money);
    }

    void ShowMoney(long money)
    {
        if (money == shown)
            return;
        Tween.Stop("money");
        if (shown < 0)
            Money.Text = HallTexts.Money(money);
        else
            Tween.Number(Object, shown, money, CountTime, now => Money.Text = HallTexts.Money(now)).Named("money");
        shown = money;
    }
}
