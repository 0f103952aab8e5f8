namespace GameLogic.Corvessa.Scripts;

/// <summary>The value that pops up beside a fish when it bites.</summary>
public sealed class VZ_FishValue : Script
{
    const float ShowSeconds = 0.5f, FlightSeconds = 0.16f;

    /// <summary>The places on both sides of the line that the values take in turn, so that none covers another.</summary>
    const int Rows = 5;
    const float ColumnX = 215, TopRow = 70, RowStep = -62;

    static int shown;

    public Action callBack;

    Text num, num_gold;

    public void SetCallBack(Action call) => callBack = call;

    public void Play(int iFishType)
    {
        FishCatch.ShowValue(iFishType, num, num_gold);
        Object.Get<ClipPlayer>().Play("vz-value");
        var side = shown % 2 == 0 ? -ColumnX : ColumnX;
        var row = shown / 2 % Rows;
        shown++;
        var place = new Vector3(side, TopRow + RowStep * row, 0) - Object.LocalPosition;
        Fly(num, place);
        Fly(num_gold, place);
        Cancel(Stop);
        Later(ShowSeconds, Stop);
    }

    public void Stop() => callBack?.Invoke();

    static void Fly(Text text, Vector3 place)
    {
        Tween.Stop(text.Object);
        text.Object.LocalPosition = default;
        Tween.LocalPosition(text.Object, place, FlightSeconds);
    }

    protected override void OnCreate()
    {
        num = TransformUtil.getComponent<Text>(this, "num");
        num_gold = TransformUtil.getComponent<Text>(this, "num_gold");
    }
}
