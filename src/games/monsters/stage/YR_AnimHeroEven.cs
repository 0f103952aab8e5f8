using static PelmaRosk.YR_GameDefine.YR_SoundClip;

namespace PelmaRosk;

/// <summary>One hero, who is named by the parent object. The clips' events bring effects, sound and the mask, and end the visit.</summary>
public class YR_AnimHeroEven : StageActor
{
    public const string Attack = "show01", Skill = "show02";
    const string Gatot = "Gatot_Kaca";

    /// <summary>Seconds until the spear leaves the second hero's hand, and until a hero with a parting clip is hidden.</summary>
    const float SpearThrown = 2.41f, PartingTime = 2;

    static readonly Dictionary<string, (YR_SoundClip Attack, YR_SoundClip Skill)> sounds = new()
    {
        [Gatot] = (yr_GK_skill1, yr_GK_skill2),
        ["Tarvo_Mendil"] = (yr_TQ_skill1, yr_TQ_skill2),
        ["Nyi_Roro_Kidul"] = (yr_NRK_skill1, yr_NRK_skill2),
    };

    /// <summary>The effects of the attack, and of the skill.</summary>
    public SceneObject[] m_objEffs1 = [], m_objEffs2 = [];

    /// <summary>Plays the quality clips and further effects.</summary>
    public ClipPlayer m_animHeroHide;
    public SceneObject m_objHero2RHand;

    /// <summary>The symbol for which the hero is on stage.</summary>
    int m_iType;

    string HeroName => Object.Parent.Name;

    /// <summary>Adds the events to the clips. The parameters are the seconds of each clip at which the hero leaves.</summary>
    public void RegisterEvents(float attackLeaves, float skillLeaves)
    {
        Register(Attack, nameof(HeroAttack), attackLeaves);
        Register(Skill, nameof(HeroSkill), skillLeaves);

        void Register(string clip, string begin, float leaves)
        {
            SetAnimationEvent(clip, ClipStart, begin);
            SetAnimationEvent(clip, ClipStart, nameof(ShowHeroMask));
            SetAnimationEvent(clip, leaves, nameof(HideHeroMask));
            SetAnimationEvent(clip, ClipEnd, nameof(AnimationEvent));
        }
    }

    public void PlayAnim(string clip, int type)
    {
        m_iType = type;
        // Otherwise the effects of the hero's last visit would be seen for a frame.
        ShowHeroEff(null);
        Play(clip, 0, 0);
    }

    public void ShowHeroEff(string clip)
    {
        SetActive(m_objEffs1, false);
        SetActive(m_objEffs2, false);
        SetActive(m_objEffs1, clip == Attack);
        SetActive(m_objEffs2, clip == Skill);
    }

    public void SetQuality(int iQuality) => QualityClips.Play(m_animHeroHide, HeroName, iQuality);

    public override void AnimationEvent(string clip) => FreeHero();

    public void InitHero2AttackPos() => SetWait(SendHero2EffPosInsit, SpearThrown);

    /// <summary>Called by an event of the clip: plays the parting clip, after which the hero leaves.</summary>
    public void PlayHideAnimationp(string clip)
    {
        m_animHeroHide.Play(clip);
        Run(HideSelf());
    }

    void HeroAttack()
    {
        ShowHeroEff(Attack);
        if (sounds.TryGetValue(HeroName, out var sound))
            PlaySound(sound.Attack);
    }

    void HeroSkill()
    {
        ShowHeroEff(Skill);
        if (HeroName == Gatot)
            m_animHeroHide.Play("yr_prf_hero_1_Show01Effect_bomb");
        if (sounds.TryGetValue(HeroName, out var sound))
            PlaySound(sound.Skill);
    }

    void ShowHeroMask() => SlotUi.Post(YR_GameDefine.HideHeroMask, true);

    void HideHeroMask()
    {
        FreeHero();
        Object.Active = false;
        SlotUi.Post(YR_GameDefine.HideHeroMask, false);
    }

    void SendHero2EffPosInsit() => SlotUi.Post(SetHero2SkillPos, m_objHero2RHand.Position);

    void FreeHero()
    {
        if (YR_GameProfiles.GetHeroInfo(m_iType) is { } hero)
            hero.bShow = false;
    }

    IEnumerator<Wait> HideSelf()
    {
        yield return Wait.Seconds(PartingTime);
        Object.Active = false;
    }
}

/// <summary>Marks the object with the effect on a hero's head.</summary>
public class YR_HeroHeadEff : Script;
