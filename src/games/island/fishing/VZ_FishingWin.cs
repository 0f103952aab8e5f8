/*
 * Stages the win in three steps: Play tosses one picture per caught fish, DelayPlay starts the
 * count once the toss time is over, and IDelayPlay adds a line per fish before the total flies to
 * the target and callBack is called. With five fish this takes 1.2 + 0.5 + 0.9 + 0.167 + 0.633 =
 * 3.4 seconds. The flying pictures and lines are taken beside hidden templates and go back to the
 * pool when their position tweens end.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa.Scripts;

/// <summary>The win of a bonus without jackpot: the catch is tossed up, counted fish by fish, and the total flies to the top bar.</summary>
public sealed class VZ_FishingWin : KxAnimation
{
    const float ScreenWidth = 720;
    const float WidestSpacing = 200;
    const float TossFromY = -728, TossToY = 540;
    const float TossScale = 2;
    const int TossDegrees = 1080;

    /// <summary>Neighbours rise at different speeds, since side by side they would hide each other.</summary>
    static readonly Ease[] risings = [Ease.OutCubic, Ease.Linear, Ease.OutSine];

    const float TossSeconds = 1.2f;
    const float LineSeconds = 0.1f;
    const float PauseSeconds = 0.9f;
    const float FlightDelay = 0.167f;
    const float FlightSeconds = 0.633f;

    public Action callBack;

    Text textTotalWin;
    SceneObject objFish, objFishMoney;
    long iTotalWin;
    Vector3 target;

    SceneObject Total => mAnimation.Object;

    public void SetCallBack(Action call) => callBack = call;

    /// <summary>
    /// The target is a local position in the space of the total's parent, since the final tween
    /// moves LocalPosition.
    /// </summary>
    public void Play(Vector3 target)
    {
        this.target = target;
        iTotalWin = 0;
        textTotalWin.Text = "0";
        textTotalWin.Object.Active = false;
        Total.LocalPosition = default;
        Total.LocalScale = Vector3.One;
        var kinds = ListUtil.RandomSort(FishCatch.Kinds);
        // Two fish would get 240 and are held to 200, so they stand at -100 and 100. Five get 120
        // and stand from -240 to 240.
        var spacing = Math.Min(WidestSpacing, ScreenWidth / (kinds.Count + 1));
        for (var i = 0; i < kinds.Count; i++)
            Toss(kinds[i], spacing * (i - (kinds.Count - 1) / 2f), risings[i % risings.Length]);
        Cancel(DelayPlay);
        Later(TossSeconds, DelayPlay);
    }

    protected override void RegisterAnimation()
    {
        mAnimation = TransformUtil.getComponent<ClipPlayer>(this, "root/num_scale");
        // The clip must wait until the count is done, when IDelayPlay starts it.
        mAnimation.PlayOnShow = false;
        mAnimationClip = mAnimation.Clips;
    }

    protected override void OnCreate()
    {
        // Must come before Play, which reaches the total's object through mAnimation.
        RegisterAnimation();
        textTotalWin = TransformUtil.getComponent<Text>(this, "root/num_scale/Text");
        objFish = TransformUtil.getChildObj(this, "root/effect/eff_fish/fish");
        objFishMoney = TransformUtil.getChildObj(this, "root/fish_money");
        textTotalWin.Object.Active = false;
        objFish.Active = false;
        objFishMoney.Active = false;
    }

    void Toss(int kind, float x, Ease rising)
    {
        var fish = TakeBeside(objFish);
        FishCatch.ShowPicture(kind, fish.Get<Image>());
        // The pattern needs exactly four tweens and takes them by position, so their order on the
        // fish decides which one flies, grows, shrinks or spins.
        if (fish.GetAllBelow<TweenPlayer>() is not [var flight, var grow, var shrink, var spin])
            throw new InvalidOperationException($"{fish.Path} needs four tweens: position, two of scale, turn");
        var angle = Chance.Int(0, TossDegrees);
        flight.Curve = rising;
        // Fish are reused, so an old handler would return the object a second time.
        flight.Finished.Clear();
        flight.Finished.Add(TweenPositionFinal);
        Start(flight, new Vector3(x, TossFromY, 0), new Vector3(x, TossToY, 0));
        // Starting a tween shows its first value, so the tween that plays first must be started last.
        Start(shrink, new Vector3(TossScale), Vector3.Zero);
        Start(grow, Vector3.One, new Vector3(TossScale));
        // 1080 degrees are three full turns, so a fish that starts at 200 ends at 1280, the same
        // angle.
        Start(spin, new Vector3(0, 0, angle), new Vector3(0, 0, angle + TossDegrees));
    }

    static void Start(TweenPlayer tween, Vector3 from, Vector3 to)
    {
        tween.From = from;
        tween.To = to;
        tween.Restart();
        tween.Enabled = true;
    }

    void TweenPositionFinal(TweenPlayer tween) => ReturnToPool(tween.Object);

    void DelayPlay()
    {
        textTotalWin.Object.Active = true;
        Run(IDelayPlay());
    }

    IEnumerator<Wait> IDelayPlay()
    {
        Sounds.PlayEffectSound("fish_coin", true);
        // Without a catch the loop is skipped and the total stays at "0".
        foreach (var kind in FishCatch.Kinds)
        {
            AddLine(kind);
            yield return Wait.Seconds(LineSeconds);
        }
        Sounds.StopEffectSound("fish_coin");
        yield return Wait.Seconds(PauseSeconds);
        mAnimation.Play();
        Tween.Stop(Total);
        // The delay and the flight together last 0.8 seconds, alongside the clip started above.
        Tween.LocalPosition(Total, target, FlightSeconds).After(FlightDelay).With(Ease.InCubic).OnEnd(OnMoveComplete);
    }

    void AddLine(int kind)
    {
        // A line from the pool may already have the script, so it is added only if missing.
        var line = TakeBeside(objFishMoney).GetOrAdd<VZ_FishMoney>();
        // The callback is set before SetFishInfo starts the tween that will call it.
        line.SetCallBack(() => RemoveFishMoney(line.Object));
        line.SetFishInfo(kind);
        iTotalWin += FishCatch.ValueOf(kind);
        textTotalWin.Text = "+" + MoneyText(iTotalWin);
    }

    static void RemoveFishMoney(SceneObject line) => ReturnToPool(line);

    void OnMoveComplete() => callBack?.Invoke();
}
