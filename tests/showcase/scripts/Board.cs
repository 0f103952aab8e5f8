/*
 * Runs a slot machine's panel. A click calls Spin, which starts Turn or, during a turn, sets a
 * flag that Turn polls; Turn waits for the reels to rest and then hands over to Win for the
 * effects and the money.
 */
using System.Globalization;

namespace Showcase;

/// <summary>Spins the reels; every spin wins.</summary>
public sealed class Board : Script
{
    public List<Reel> Reels;
    public Button SpinButton;
    public Sprite Go, GoPressed, Halt, HaltPressed;
    public Text Money;
    public Particles Shower;
    public StateMachine Banner, Host;
    public Skeleton Chest;
    public SoundItems Sounds;

    long money = 5_000_000;
    bool isSpinning, stopsEarly;

    /// <summary>The click sound of every button and switch in this panel.</summary>
    public void Click() => Sounds.Play("click");

    /// <summary>The same button starts the reels and stops them early.</summary>
    public void Spin()
    {
        if (isSpinning)
            stopsEarly = true;
        else
            Run(Turn());
    }

    IEnumerator<Wait> Turn()
    {
        isSpinning = true;
        stopsEarly = false;
        Show(Halt, HaltPressed);
        Sounds.Play("reel-start");
        foreach (var reel in Reels)
        {
            reel.Begin();
            yield return Wait.Seconds(0.06f);
        }
        var end = Time.Now + 0.9f;
        yield return Wait.Until(() => stopsEarly || Time.Now >= end);
        // One symbol is drawn for all reels, which is why every spin wins. It comes from the first
        // reel's list, so the others must be able to show it.
        var symbol = Reels[0].Symbols[Chance.Int(0, Reels[0].Symbols.Count)];
        foreach (var reel in Reels)
        {
            reel.End(symbol);
            // Checked anew for each reel, so a click halfway still hurries the remaining ones.
            yield return Wait.Seconds(stopsEarly ? 0.04f : 0.2f);
            Sounds.Play("reel-stop");
        }
        yield return Wait.Until(() => Reels.TrueForAll(reel => reel.IsAtRest));
        isSpinning = false;
        Show(Go, GoPressed);
        Win(250_000);
    }

    void Show(Sprite button, Sprite pressed)
    {
        SpinButton.Object.Get<Image>().Sprite = button;
        SpinButton.PressedSprite = pressed;
    }

    void Win(long amount)
    {
        foreach (var reel in Reels)
            Tween.Scale(reel.Middle.Object, 1.18f, 0.16f).Swing(6);
        Banner.Play("win");
        Host.SetTrigger("Won");
        Shower.Play();
        Chest.Set("open");
        Chest.Queue("idle", true);
        Sounds.Play("win");
        // Ends a count that is still running, so two never write the same text. The new one starts
        // from the full earlier sum, for example 5,000,000 to 5,250,000, so money may grow only
        // after the tween is created.
        Tween.Stop("money");
        Tween.Number(Object, money, money + amount, 1.2f, shown => Money.Text = shown.ToString("N0", CultureInfo.InvariantCulture))
            .Named("money");
        money += amount;
    }
}
