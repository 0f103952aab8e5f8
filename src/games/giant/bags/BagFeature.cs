using static Giant.KD_GameDefine.FuseAnimState;

namespace Giant;

/// <summary>
/// What the four bags do alike. A closed bag is opened by the giant's throw, and an event of his next clip starts the step that
/// changes the board. A feature that stays goes on to the lines by itself; one that ends leaves that to the giant's closing clip.
/// </summary>
public abstract class BagFeature : Script
{
    public KD_EffectPanel m_effectPanel;

    protected static KD_PlayerNode Player => KD_PlayerNode.Current;

    /// <summary>The animation of the bag on its cell.</summary>
    protected abstract StateMachine Bag { get; }

    public void LandBag()
    {
        Player.IconOf(BagCell).Active = false;
        Bag.Object.Active = true;
        Bag.Play(kd_anim_bag_0);
    }

    /// <summary>Plays the feature, once the reels rest and the giant is ready.</summary>
    public void Play()
    {
        if (Player.IsBagOpen)
        {
            PlayOpenBag();
            return;
        }
        SlotUi.Post(NoteSilkState, true);
        Bag.Play(kd_anim_bag_1);
        Player.ChangeSilkIcon();
        PlayGiant(CharacterAnimState.kd_anim_throw);
    }

    public void CloseBag()
    {
        Bag.Object.Active = false;
        SlotUi.Post(NoteSilkState, false);
    }

    /// <summary>Restores the open bag when the player comes back to an unfinished game.</summary>
    public virtual void Restore()
    {
        SlotUi.Post(NoteSilkState, true);
        Player.IconOf(BagCell).Active = false;
        ShowOpenBag();
    }

    public void ShowOpenBag()
    {
        Bag.Object.Active = true;
        Bag.Play(kd_anim_bag_2);
    }

    /// <summary>Plays a further spin with the bag already open.</summary>
    protected abstract void PlayOpenBag();

    protected static void PlayGiant(CharacterAnimState state) => SlotUi.Post(PlayCharaAnim, state.ToString());

    protected void EndIfFreeGamesFollow()
    {
        if (Player.iFreeTimes > 0)
            m_effectPanel.CheckSilkEnd();
    }
}
