namespace Showcase;

/// <summary>Spins the reels; every spin wins.</summary>
public sealed class Board : Script
{
    public List<Reel> Reels;
    public Button SpinButton;
    public Text Money;
    public Particles Coins;
    public StateMachine Banner;
    public Skeleton Chest;
    public SoundItems Sounds;

    long money = 5_000_000;

    public void Spin() => Run(Turn());

    /// <summary>For every button and switch here.</summary>
    public void Click() => Sounds.Play("click");

    IEnumerator<Wait> Turn()
    {
        SpinButton.Interactable = false;
        Sounds.Play("reel-start");
        foreach (var reel in Reels)
        {
            reel.Begin();
            yield return Wait.Seconds(0.06f);
        }
        yield return Wait.Seconds(0.7f);
        foreach (var reel in Reels)
        {
            reel.End();
            yield return Wait.Seconds(0.2f);
            Sounds.Play("reel-stop");
        }
        yield return Wait.Until(() => Reels.TrueForAll(reel => reel.IsAtRest));
        Win(250_000);
        yield return Wait.Seconds(1.2f);
        SpinButton.Interactable = true;
    }

    void Win(long amount)
    {
        foreach (var reel in Reels)
            foreach (var cell in reel.Seen)
                Tween.Scale(cell.Object, 1.16f, 0.16f).Swing(4);
        Banner.Play("win");
        Coins.Play();
        Chest.Set("open");
        Chest.Queue("idle", true);
        Sounds.Play("win");
        Tween.Number(Object, money, money + amount, 1.2f, shown => Money.Text = shown.ToString("N0", System.Globalization.CultureInfo.InvariantCulture));
        money += amount;
    }
}
