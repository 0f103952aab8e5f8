using MobrixBase.AssetLoad;

namespace PelmaRosk;

/// <summary>Gives the figures of a hero, a monster group or Leo the materials of a quality level; the lowest has plainer ones.</summary>
public class YR_MaterialsCnotroller : Script
{
    const int Low = 0, High = 2;

    public Figure m_renderHero, m_renderBomb;

    /// <summary>A boss and the wizard's fire monster.</summary>
    public Figure m_renderBoss, m_renderBoss2;

    /// <summary>The figures of the first pair of small monsters, and of the second.</summary>
    public Figure[] m_renderMonsterLv1 = [], m_renderMonsterLv2 = [];
    public Figure m_renderLeon, m_renderCoin;

    [Runtime] public int HeroIndex { get; set; }
    [Runtime] public int GroupIndex { get; set; }

    /// <summary>Takes a Leo from the pool, puts him below the parent, and looks after his materials from now on.</summary>
    public SceneObject CreateLeo(SceneObject parent, Vector3 place, Vector3 angles, float scale)
    {
        const int BehindTheFront = 2;
        var leo = ScenodePoolContain.GetInstance().GetScenode(SlotAssets.Type, "yr_prf_role_leon", true);
        leo.SetParent(parent, false);
        leo.Index = BehindTheFront;
        leo.LocalPosition = place;
        leo.LocalAngles = angles;
        leo.LocalScale = new Vector3(scale);
        m_renderLeon = leo.Child("role_leon").Get<Figure>();
        m_renderCoin = leo.Child("role_coin").Get<Figure>();
        return leo;
    }

    public void SetHeroQuality(int level)
    {
        switch (HeroIndex)
        {
            case 0:
                Dress(level, [m_renderHero], "yr_mat_hero_1");
                Dress(level, [m_renderBomb], "yr_mat_hero_1_bomb");
                break;
            case 1:
                Dress(level, [m_renderHero], "yr_mat_hero_3");
                break;
            case 2:
                Dress(level, [m_renderHero], "yr_mat_hero_2", "yr_mat_hero_2_hair");
                break;
        }
    }

    public void SetMonsterQuality(int level)
    {
        switch (GroupIndex)
        {
            case 0:
                Dress(level, [m_renderBoss], "yr_mat_bat_boss", "yr_mat_bat_boss_ds");
                Dress(level, m_renderMonsterLv1, "yr_mat_bat_1_body", "yr_mat_bat_1_eyes");
                Dress(level, m_renderMonsterLv2, "yr_mat_bat_2");
                break;
            case 1:
                Dress(level, [m_renderBoss], "yr_mat_wizard_boss");
                Dress(level, [m_renderBoss2], "yr_mat_fire_monster_hair", "yr_mat_fire_monster", "yr_mat_fire_monster_horn");
                Dress(level, m_renderMonsterLv1, "yr_mat_wizard_monster_1");
                Dress(level, m_renderMonsterLv2, "yr_mat_wizard_monster_2");
                break;
        }
    }

    /// <summary>Sets Leo's materials. His coin gets the glowing material of his eyes, except at the lowest level.</summary>
    public void SetLeoQuality(int level)
    {
        Dress(level, [m_renderLeon], "yr_mat_leon_body", "yr_mat_leon_eyes");
        Dress(level, [m_renderCoin], level == Low ? "yr_mat_leon_body" : "yr_mat_leon_eyes");
    }

    static void Dress(int level, Figure[] figures, params string[] keys)
    {
        if (level is < Low or > High)
            return;
        var suffix = level == Low ? "_low" : "";
        var materials = Array.ConvertAll(keys, key => AssetUtil.GetAsset(SlotAssets.Type, key + suffix) as Material);
        foreach (var figure in figures)
            figure.Materials = materials;
    }
}
