/*
 * Plays the coin effect and counts the money up. InitCollectCoin must come before PlayCollectCoin,
 * whose animation raises an event that starts the flight; its end posts the amount, starts the
 * roll and schedules the closing. OnFrame moves the roll on. m_lGoldNum is the sum already reached
 * and m_lGoldNeedAdd the part still being counted, so the two together are the final amount.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The end of a settlement: coins fly to the money, which counts up.</summary>
public partial class Vokr_SettlementPanel
{
    const float MoveSeconds = 0.4f, RollSeconds = 0.8f, EndDelay = 1, FadeSeconds = 0.2f, MaskAlpha = 0.95f;
    const int LongestLargeMoney = 18;

    public SceneObject m_ObjCoinReference;
    public Text m_textGoldNum;

    Skeleton m_spiCollectCoin;
    long m_lCollectCoinNum, m_lGoldNum, m_lGoldNeedAdd;
    float m_fGoldAllTime, m_fGoldUseTime;

    public virtual void InitCollectCoin()
    {
        // The effect is copied once and kept for later settlements.
        if (m_spiCollectCoin != null)
            return;
        var effect = SlotAssets.Find("Slot_Base_Eff_CollectCoin").Copy(m_ObjCoinReference);
        effect.Active = false;
        // One above the panel's own order, so that the coins are drawn over it.
        effect.GetOrAdd<SortingOrder>().Order = Object.GetOrAdd<SortingOrder>().Order + 1;
        effect.LocalRotation = Quaternion.Identity;
        Place(effect, Vector2.Zero, 1);
        m_spiCollectCoin = effect.Get<Skeleton>();
    }

    public virtual void PlayCollectCoin(long lNum)
    {
        m_lCollectCoinNum = lNum;
        m_spiCollectCoin.Object.LocalPosition = Vector3.Zero;
        Restart(m_spiCollectCoin, Screen.Width < Screen.Height ? "animation1" : "animation").Event = ListenCollectCoin;
    }

    public virtual void PlayCollectCoinEnd()
    {
        Show(false, m_spiCollectCoin);
        Tween.Alpha(m_imgMask, 0, FadeSeconds).OnEnd(() =>
        {
            // The mask has faded to 0, so its alpha is restored for the next opening, in the same
            // step that hides the panel.
            m_imgMask.Color = m_imgMask.Color with { A = MaskAlpha };
            Object.Active = false;
            Post(VokrPlaySettlementEnd);
        });
    }

    /// <summary>
    /// The amount still being counted is subtracted too, because StartRoll credits it. With 1000
    /// reached and 200 under way, a target of 1500 leaves 300 to roll.
    /// </summary>
    public virtual void SetGoldRollTo(long lToNum, float fRollTime) => StartRoll(lToNum - m_lGoldNum - m_lGoldNeedAdd, fRollTime);

    public virtual void SetGoldRollAdd(long lAddNum, float fRollTime)
    {
        if (lAddNum > 0)
            StartRoll(lAddNum, fRollTime);
    }

    public virtual void PlayGoldRoll()
    {
        if (m_lGoldNeedAdd <= 0)
            return;
        m_fGoldUseTime += Time.Delta;
        // At the end the whole amount moves into m_lGoldNum, so the last text shows the exact sum
        // and later frames return early. A time of 0 ends the roll on the next frame.
        if (m_fGoldUseTime >= m_fGoldAllTime)
        {
            m_lGoldNum = m_lGoldNum + m_lGoldNeedAdd;
            m_lGoldNeedAdd = 0;
        }
        m_textGoldNum.Text = Money(m_lGoldNum + Rolled(m_lGoldNeedAdd, m_fGoldUseTime, m_fGoldAllTime));
    }

    public virtual void SetFontScale()
    {
        // The final sum decides the size, so the text does not change its scale during the roll.
        // More than 18 characters get the smaller one.
        var isShort = Money(m_lGoldNum + m_lGoldNeedAdd).Length <= LongestLargeMoney;
        var (scale, y) = isShort ? (0.53f, 10.5f) : (0.42f, 9);
        Place(m_textGoldNum.Object, new Vector2(10, y), scale);
    }

    public void TestCheckPlayReward() => PlayReward(m_iTestRewardType);

    public void TestPlayCollectCoin() => PlayCollectCoin(1);

    protected override void OnFrame()
    {
        PlayGoldRoll();
        // The two keys below work only when the profile section is "test"; the roll above runs in
        // any case.
        if (AgentProfiles.GetUseSection() != "test")
            return;
        if (Keyboard.WasPressed(Key.R))
            TestCheckPlayReward();
        if (Keyboard.WasPressed(Key.C))
            TestPlayCollectCoin();
    }

    void SetTextGlodNum()
    {
        // Starts from the player's present money and drops a roll that is still under way.
        m_lGoldNum = Player.iMoney;
        m_lGoldNeedAdd = 0;
        m_textGoldNum.Text = Money(m_lGoldNum);
        SetFontScale();
    }

    void StartRoll(long amount, float seconds)
    {
        // An unfinished roll is credited in full before the new one replaces it, so no money is
        // missing from the display when two follow closely.
        m_lGoldNum = m_lGoldNum + m_lGoldNeedAdd;
        m_lGoldNeedAdd = amount;
        m_fGoldUseTime = 0;
        m_fGoldAllTime = seconds;
        SetFontScale();
    }

    void ListenCollectCoin(SkeletonEntry entry, ClipEvent moment)
    {
        // The effect's other events are ignored; this one marks the moment when the coins start to
        // move.
        if (moment.Name == "weiyi")
            PlayCollectCoinOffset();
    }

    void PlayCollectCoinOffset() =>
        Tween.Position(m_spiCollectCoin.Object, m_ObjCoinReference.Position, MoveSeconds).With(Ease.Linear).OnEnd(PlayCollectCoinOffsetEnd);

    void PlayCollectCoinOffsetEnd()
    {
        Post(VokrCollectCoin, m_lCollectCoinNum);
        PlaySound(Vokr_SoundClip.vq_reward_claim);
        SetGoldRollAdd(m_lCollectCoinNum, RollSeconds);
        // The roll takes 0.8 seconds, so the full sum stands for about 0.2 seconds before the
        // panel begins to fade.
        Later(EndDelay, PlayCollectCoinEnd);
    }
}
