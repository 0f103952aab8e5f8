using System.Numerics;

namespace Showcase;

/// <summary>
/// A light runs round a ring of lamps. Each lamp has a timer that calls three times; its last call sets the next lamp's,
/// and a stopwatch beside them is killed and set anew with each round.
/// </summary>
public sealed class Lamps : Script
{
    const int Stopwatch = 100, Calls = 3;
    const float Radius = 172;

    public List<Image> All;
    public List<Text> Left;
    public Text Time, Rounds;
    public Sprite Lit, Dark;

    int tenths, rounds;

    protected override void OnCreate()
    {
        for (var i = 0; i < All.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / All.Count);
            All[i].Object.AnchoredPosition = new Vector2(sin, cos) * Radius;
        }
        Object.InitTimer_CallBack(OnTimer);
    }

    // Hiding the page dropped the timers.
    protected override void OnShow() => Begin();

    void Begin()
    {
        Halt();
        rounds = 0;
        Rounds.Text = "Round 1";
        Object.SetTimer(Stopwatch, 0.1f, 0);
        Light(0);
    }

    void Halt()
    {
        Object.KillAllTimer();
        All.ForEach(lamp => lamp.Sprite = Dark);
        Left.ForEach(text => text.Text = "");
        tenths = 0;
        Time.Text = "0.0 s";
    }

    void Light(int lamp)
    {
        All[lamp].Sprite = Lit;
        Left[lamp].Text = $"{Calls}";
        Object.SetTimer(lamp, 0.14f, Calls);
    }

    void OnTimer(int id, int left)
    {
        if (id == Stopwatch)
        {
            tenths++;
            Time.Text = $"{tenths / 10}.{tenths % 10} s";
            return;
        }
        Left[id].Text = left > 0 ? $"{left}" : "";
        Tween.Scale(All[id].Object, 1.14f, 0.06f).Swing(2);
        if (left > 0)
            return;
        All[id].Sprite = Dark;
        var next = (id + 1) % All.Count;
        if (next == 0)
        {
            Object.KillTimer(Stopwatch);
            tenths = 0;
            Object.SetTimer(Stopwatch, 0.1f, 0);
            Rounds.Text = $"Round {++rounds + 1}";
        }
        Light(next);
    }
}
