namespace GameLogic.Corvessa.Scripts;

/// <summary>The value that pops up beside a fish when it bites.</summary>
public sealed class VZ_FishValue : Script
{
    const float ShowSeconds = 0.5f;

    /// <summary>Two that pop up together go different ways.</summary>
    static readonly string[] ways = ["vz-value-left", "vz-value-right", "vz-value-far-left", "vz-value-far-right"];

    static int shown;

    public Action callBack;

    Text num, num_gold;

    public void SetCallBack(Action call) => callBack = call;

    public void Play(int iFishType)
    {
        FishCatch.ShowValue(iFishType, num, num_gold);
        Object.Get<ClipPlayer>().Play(ways[shown++ % ways.Length]);
        Cancel(Stop);
        Later(ShowSeconds, Stop);
    }

    public void Stop() => callBack?.Invoke();

    protected override void OnCreate()
    {
        num = TransformUtil.getComponent<Text>(this, "num");
        num_gold = TransformUtil.getComponent<Text>(this, "num_gold");
    }
}
