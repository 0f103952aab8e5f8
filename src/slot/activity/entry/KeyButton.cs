using static Slot_Base.HuntUi;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The common part of both activities' buttons: new keys fly in and are counted, and a bar shows how high the bet is.</summary>
public abstract class KeyButton : BasePanel, IActEntranceView
{
    const string CountId = "GetKeyNum";
    const int FlyingKeys = 6;
    const float KeyScale = 0.8f, GrowSeconds = 0.167f, FlySeconds = 0.633f, KeyInterval = 0.1f, CountSeconds = 0.8f;
    const float OddsMoveSeconds = 0.5f, OddsShownSeconds = 2;

    protected static readonly Vector2 PortraitPlace = new(-300, 450);

    public Skeleton m_spiOddsFill;
    public Image m_imgOddsFill;
    public SceneObject m_objFlyTo, m_objFlyKeyPre;

    /// <summary>Played on the button for each key that arrives.</summary>
    public ClipPlayer m_animArrival;

    /// <summary>The number of keys when the reels last stopped, and the number that the counter shows.</summary>
    protected long m_lKeyNum, m_lKeyNumUI;

    readonly List<SceneObject> m_listFlyKey = [];

    /// <summary>The progress towards the next key when the reels last stopped.</summary>
    float keyFill;

    protected abstract Image StillKey { get; }
    protected abstract Skeleton AnimatedKey { get; }

    public abstract void RefreshKeyNum(long lCount);

    public static float GetFillPercent() => (Player.iBetIndex + 1f) / (Player.iMaxBetIndex + 1);

    public void ShowOdds(bool bShow) => ShowGroup(bShow, m_imgOddsFill);

    public void PlayOddsChange()
    {
        if (!Object.Active)
            return;
        Cancel(Invoke_PlayOddsChangeEnd);
        ShowOdds(true);
        var fill = GetFillPercent();
        if (fill > m_imgOddsFill.FillAmount)
        {
            Show(false, StillKey);
            Restart(AnimatedKey, "ys");
            Restart(m_spiOddsFill, "qj");
        }
        Tween.Stop(m_imgOddsFill.Object);
        Tween.Fill(m_imgOddsFill, fill, OddsMoveSeconds);
        Later(OddsShownSeconds, Invoke_PlayOddsChangeEnd);
    }

    public void CheckPlayFlyKey()
    {
        if (!Object.Active || HuntPlayer.m_iKeyFly == 0)
            return;
        HuntPlayer.m_iKeyFly = 0;
        keyFill = HuntPlayer.m_fKeyFill;
        var hasMore = HuntPlayer.m_lKeyNum > m_lKeyNum;
        m_lKeyNum = HuntPlayer.m_lKeyNum;
        if (!hasMore)
        {
            SetKeyFill(keyFill);
            return;
        }

        CreateKey();
        var flight = new Sequence(Object);
        foreach (var (index, key) in m_listFlyKey.Index())
        {
            var start = KeyInterval * index;
            flight.At(start, Tween.Scale(key, KeyScale, GrowSeconds).With(Ease.Linear));
            flight.At(start + GrowSeconds, Tween.Position(key, m_objFlyTo.Position, FlySeconds).With(Ease.Linear));
            flight.At(start + GrowSeconds + FlySeconds, () => Arrive(key));
        }
        flight.At(GrowSeconds + FlySeconds, CountNewKeys);
        flight.OnEnd(() => SetKeyFill(keyFill));
    }

    public void RefreshFlyKeyNum(long lKeyNum)
    {
        m_lKeyNum = m_lKeyNumUI = lKeyNum;
        Tween.Stop(CountId);
    }

    protected virtual void CountNewKeys() => KeyNumRollTo(m_lKeyNum);

    /// <summary>Shows the progress towards the next key, from 0 to 1.</summary>
    public virtual void SetKeyFill(float fill) { }

    protected void InitFlyKey(SceneObject target)
    {
        m_objFlyTo.Position = target.Position;
        m_objFlyKeyPre.Active = false;
    }

    /// <summary>Creates a flying key. At a high game speed, keys of the last flight may still be in the air.</summary>
    void CreateKey()
    {
        while (m_listFlyKey.Count < FlyingKeys)
        {
            m_listFlyKey.Add(m_objFlyKeyPre.Copy(m_objFlyKeyPre.Parent));
            m_listFlyKey[^1].Name = $"{m_objFlyKeyPre.Name}{m_listFlyKey.Count}";
        }
        foreach (var key in m_listFlyKey)
        {
            Tween.Stop(key);
            key.Position = ScreenCentre;
            key.LocalScale = Vector3.Zero;
            key.Active = true;
        }
    }

    void Arrive(SceneObject key)
    {
        key.Active = false;
        m_animArrival.Play();
        Sounds.PlayEffectSound("vq_key");
    }

    void KeyNumRollTo(long lKeyNum)
    {
        Tween.Stop(CountId);
        Tween.Number(Object, m_lKeyNumUI, lKeyNum, CountSeconds, RefreshKeyNum).Named(CountId);
    }

    void Invoke_PlayOddsChangeEnd() => ShowOdds(false);
}
