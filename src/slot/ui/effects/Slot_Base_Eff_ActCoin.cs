using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>An activity coin. It lies on a cell, jumps up, flies in an arc to the top bar and disappears there.</summary>
public class Slot_Base_Eff_ActCoin : Script
{
    const float ShrinkSeconds = 0.16f, PopSeconds = 0.17f, FlightStart = 0.66f, FlightSeconds = 0.49f;
    const int PathPoints = 10;
    /// <summary>The arc is perpendicular to the flight and to a line towards this depth.</summary>
    const float ArcDepth = 10;
    static readonly Vector3 lift = new(0, 30, 0);

    public Image m_imgActCoinPre;
    public Skeleton m_spiActCoin;
    float m_fScale;

    public void Init()
    {
        SetHostSprite(m_imgActCoinPre, "Slot_icon_hdb2");
        Show(true, m_imgActCoinPre);
        Show(false, m_spiActCoin);
    }

    public void ResetState(float fScale)
    {
        Show(true, m_imgActCoinPre);
        m_imgActCoinPre.Object.LocalScale = new Vector3(fScale);
        Show(false, m_spiActCoin);
        Place(m_spiActCoin.Object, Vector2.Zero, 1);
        m_fScale = fScale;
    }

    public void Fly(Vector3 vPathEnd)
    {
        var coin = m_spiActCoin.Object;
        new Sequence(Object)
            .At(0, Tween.Scale(m_imgActCoinPre.Object, 0.5f, ShrinkSeconds).With(Ease.Linear))
            .At(ShrinkSeconds, FlyCallBack1)
            .At(FlightStart, Tween.Path(coin, GetFlyPath(coin.Position + lift, vPathEnd), FlightSeconds).With(Ease.InSine))
            .At(FlightStart, Tween.Scale(coin, 0.9f, FlightSeconds).With(Ease.InSine))
            .OnEnd(FlyCallBack2);
    }

    void FlyCallBack1()
    {
        var coin = m_spiActCoin.Object;
        Show(false, m_imgActCoinPre);
        Restart(m_spiActCoin, "eff_loop", true);
        coin.LocalScale = m_imgActCoinPre.Object.LocalScale;
        Tween.Scale(coin, m_fScale * 1.1f, PopSeconds).With(Ease.InCubic);
        Tween.Position(coin, coin.Position + lift, PopSeconds).With(Ease.InCubic);
    }

    void FlyCallBack2()
    {
        Post(S_GameDefine.ACTCOINFLYEND);
        m_spiActCoin.Object.LocalScale = Vector3.One;
        Restart(m_spiActCoin, "eff").Completed = FlyCallBack3;
    }

    void FlyCallBack3(SkeletonEntry entry) => Object.Active = false;

    static Vector3[] GetFlyPath(Vector3 vPathStart, Vector3 vPathEnd)
    {
        var control = GetBsrPoint(vPathStart, vPathEnd);
        var points = new Vector3[PathPoints];
        for (var i = 0; i < PathPoints - 1; i++)
            points[i] = GetBezierPos(vPathStart, control, vPathEnd, (float)i / PathPoints);
        points[^1] = vPathEnd;
        return points;
    }

    static Vector3 GetBsrPoint(Vector3 vPathStart, Vector3 vPathEnd)
    {
        var way = vPathEnd - vPathStart;
        var across = Vector3.Cross(way, new Vector3(0, 0, ArcDepth - vPathStart.Z));
        var side = across.Length() > 1e-5f ? Vector3.Normalize(across) : Vector3.Zero;
        return vPathStart + way / 2 + side * (way.Length() / 4);
    }

    static Vector3 GetBezierPos(Vector3 vStartPos, Vector3 vBsrPos, Vector3 vEndPos, float f) =>
        Vector3.Lerp(Vector3.Lerp(vStartPos, vBsrPos, f), Vector3.Lerp(vBsrPos, vEndPos, f), f);
}
