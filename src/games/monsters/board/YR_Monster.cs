using static PelmaRosk.Messaging;
using static PelmaRosk.YR_MonsterController;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>Stands for a monster on the board: shows its hit points, takes its damage, and tells the others what follows from it.</summary>
public partial class YR_Monster : Script
{
    const float LeastFill = 0.05f;

    /// <summary>On a screen at least this many times as tall as wide, the stage is this much lower.</summary>
    const float TallScreen = 2, TallDrop = 60;

    /// <summary>Shifts of the hit-point bar: on a tall screen, and on other screens for the second group.</summary>
    const float TallBarShift = 20, SecondGroupBarShift = -30;

    /// <summary>By group and monster.</summary>
    static readonly Vector2[][] places =
    [
        [new(-245, 390), new(245, 330), new(-245, 350), new(245, 430), new(0, 340)],
        [new(-210, 230), new(210, 230), new(-210, 230), new(210, 230), new(0, 280)],
    ];

    public bool m_bBoss = true;
    public Image m_imaHp;
    public Text m_txtHp;
    public SceneObject m_objHp, m_objMonsterHarmNode;

    [Runtime] public int m_iMonsterIndex;

    /// <summary>The hits of this spin.</summary>
    [Runtime] public int m_iHitNum;

    float m_fInitHpPosY;

    /// <summary>Its monster is falling, and will leave the stage by itself.</summary>
    bool isFalling;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    public int m_iHp
    {
        get => Player.m_iCurMonsterHp[m_iMonsterIndex];
        private set => Player.m_iCurMonsterHp[m_iMonsterIndex] = value;
    }

    public void InitStart()
    {
        m_fInitHpPosY = m_objHp.LocalPosition.Y;
        SetActivity(false);
    }

    public void SetIndex(int index) => m_iMonsterIndex = index;

    /// <summary>Activates the overlay; false also hides its hit-point bar, which only <see cref="SetPos"/> shows again.</summary>
    public void SetActivity(bool b)
    {
        Object.Active = true;
        if (!b)
            m_objHp.Active = false;
    }

    public void Init()
    {
        var isAlive = m_iHp > 0;
        isFalling &= !isAlive;
        ShowHp();
        SetActivity(isAlive);
        if (!isFalling)
            PostPair(SetMonsterShow, m_iMonsterIndex, isAlive);
    }

    public void SetPos()
    {
        var isTall = Player.m_fCurScreenSize >= TallScreen;
        var place = places[Player.m_iMonstersIndex][m_iMonsterIndex];
        Object.LocalPosition = new Vector3(place.X, place.Y - (isTall ? TallDrop : 0), 0);
        var shift = isTall ? TallBarShift : Player.m_iMonstersIndex == 1 ? SecondGroupBarShift : 0;
        m_objHp.LocalPosition = Object.LocalPosition with { Y = m_fInitHpPosY + shift };
        if (m_iHp > 0 && (!m_bBoss || Player.m_iMonsterDieNum == BossIndex))
            m_objHp.Active = true;
    }

    public void Injured(int damage)
    {
        PlaySound(Player.IsHeroAttack() && !Player.m_bIsMonsterDefense ? YR_SoundClip.yr_hit_big : YR_SoundClip.yr_hit_small);
        SetHp(damage);
        ShowDameg(damage);
    }

    public void ShowSeckillDemage()
    {
        if (m_iHp < 1)
            return;
        var damage = m_iHp;
        m_iHp = 0;
        ShowHp();
        CloseGate();
        Run(SetDamage(damage, isSplit: true));
    }

    void SetHp(int damage)
    {
        var player = Player;
        var serverHp = player.m_iMonsterHps[m_iMonsterIndex];
        // On a board with bombs nobody falls before they go off.
        m_iHp = Math.Max(player.m_bSeckill ? 1 : 0, m_iHp - damage);
        var mustAgree = !player.m_bSeckill && (player.m_iWaitEliminateCount == 0 || m_iHp == 0);
        if (mustAgree && m_iHp != serverHp)
        {
            Log.Error($"Monster {m_iMonsterIndex} shows {m_iHp} hit points, the server has {serverHp}");
            m_iHp = serverHp;
        }
        Post(SetGameCurState, m_iHp > 0 ? GateOpen : GateClosed);
        ShowHp();
    }

    void ShowHp()
    {
        m_txtHp.Text = $"{m_iHp}";
        m_imaHp.FillAmount = Math.Max(LeastFill, (float)m_iHp / Player.m_iMaxMonsterHps[m_iMonsterIndex]);
    }

    void ShowDameg(int damage)
    {
        var player = Player;
        var isHero = player.IsHeroAttack();
        if (!player.m_bIsMonsterDefense)
            Run(SetDamage(damage, isHero));
        m_iHitNum++;
        if (m_iHp == 0 && m_bBoss)
        {
            FellBoss();
            return;
        }
        if (player.m_iCurLinkNum > 1 && player.m_iCurAttackId != BombId && !isHero)
            PostPair(SetMainCombo, true, player.m_iCurLinkNum);
        if (player.m_iWaitEliminateCount == 0)
            Post(GoldMove, Object.Position);
        if (m_iHp == 0)
            FellSmallMonster();
        else if (!player.m_bIsMonsterDefense)
            PostPair(PlayMonsterAnim, m_iMonsterIndex, isHero ? AnimName.hit02 : AnimName.hit01);
        Post(ReturnItemClean);
    }

    /// <summary>Ends the step, because the boss's death leads to the jackpot. One flight of gold pays the whole board's win.</summary>
    void FellBoss()
    {
        Fall();
        PostPair(SetMainCombo, false, 0);
        Post(GoldMoveWhenBossDeath, Object.Position);
        Post(CleanWaitInvoke);
    }

    void FellSmallMonster()
    {
        Fall();
        var dead = Player.m_iMonsterDieNum;
        var endsPair = dead % 2 == 0;
        if (!endsPair)
            PostPair(PlayMonsterAnim, BossIndex, AnimName.idle03);
        Post(SetMonsterDieFlag, false);
        Post(RefreshMonster);
        if (!endsPair)
            return;
        Post(PlayJPNum);
        CloseGate();
        Player.m_bIsMonsterGroupDie = dead < BossIndex;
        PlaySound(YR_SoundClip.yr_main_rollers);
    }

    void Fall()
    {
        isFalling = true;
        Post(SetMonsterDieFlag, true);
        PostPair(PlayMonsterAnim, m_iMonsterIndex, AnimName.death);
    }
}
