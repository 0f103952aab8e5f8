using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The coin shower that pays out a win, and the activity coins that fly from the reels to the top bar.</summary>
public partial class Slot_Base_EffectPanel
{
    const float CollectMoveSeconds = 0.4f, CollectEndDelay = 1;

    public SceneObject m_ObjCoinReference;
    public Skeleton m_spiCollectCoin;
    protected long m_lCollectCoinNum;

    /// <summary>The parent of the flying coins.</summary>
    public SceneObject m_objActCoinPar;
    /// <summary>The hidden template that games copy onto their cells; null until the server announces activity coins.</summary>
    public Slot_Base_Eff_ActCoin m_actCoin;
    public List<Slot_Base_Eff_ActCoin> m_listActCoin = [];

    /// <summary>The top bar's icon. It moves when the window changes its shape.</summary>
    SceneObject actCoinIcon;

    public virtual void InitCollectCoin() => m_spiCollectCoin = Attach<Skeleton>("Slot_Base_Eff_CollectCoin", m_ObjCoinReference);

    public virtual void PlayCollectCoin(long lNum)
    {
        m_lCollectCoinNum = lNum;
        if (m_spiCollectCoin == null)
        {
            PlayCollectCoinOffsetEnd();
            return;
        }
        m_spiCollectCoin.Object.LocalPosition = Vector3.Zero;
        Restart(m_spiCollectCoin, Screen.Width < Screen.Height ? "animation1" : "animation").Event = ListenCollectCoin;
        PlaySound(S_SoundClip.slot_base_share_money);
    }

    public virtual void PlayCollectCoinEnd() { }

    public virtual void InitActCoin(SceneObject objTopPanelActCoin)
    {
        if (m_actCoin != null)
            return;
        m_listActCoin = [];
        actCoinIcon = objTopPanelActCoin;
        m_actCoin = Attach<Slot_Base_Eff_ActCoin>("Slot_Base_Eff_ActCoin", m_objActCoinPar);
        if (m_actCoin == null)
            return;
        Show(false, m_actCoin);
        m_actCoin.Init();
    }

    public virtual void ControlActCoinFly()
    {
        foreach (var coin in m_listActCoin)
        {
            coin.Object.SetParent(m_objActCoinPar);
            coin.Fly(actCoinIcon.Position);
        }
        m_listActCoin.Clear();
    }

    void ListenCollectCoin(SkeletonEntry entry, ClipEvent e)
    {
        if (e.Name == "weiyi")
            PlayCollectCoinOffset();
    }

    void PlayCollectCoinOffset() =>
        Tween.Position(m_spiCollectCoin.Object, m_ObjCoinReference.Position, CollectMoveSeconds)
            .With(Ease.Linear)
            .OnEnd(PlayCollectCoinOffsetEnd);

    void PlayCollectCoinOffsetEnd()
    {
        Post(COLLECTCOIN, m_lCollectCoinNum);
        SetNextDo(PlayCollectCoinEnd, CollectEndDelay);
    }
}
