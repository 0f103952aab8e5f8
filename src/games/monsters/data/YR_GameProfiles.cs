using MobrixCommon.Util;

namespace PelmaRosk;

/// <summary>The skill of one symbol.</summary>
/// <param name="index">Its place in the server's list of damages.</param>
public sealed record YR_SkillInfo(int index, int iHarm, string strName);

/// <param name="iLine">The link from which the hero takes part.</param>
/// <param name="strName">Of the object that holds the hero.</param>
public sealed record YR_HeroInfo(List<int> lisIconIds, int iLine, string strName)
{
    public YR_AnimHeroEven pAnim;

    /// <summary>The hero is on stage.</summary>
    public bool bShow;
}

/// <summary>The packaged tables of skills and heroes.</summary>
public static class YR_GameProfiles
{
    const int MostEntries = 200, EndOfList = -1;

    public static List<YR_SkillInfo> m_vcSkillInfo = [];
    public static List<YR_HeroInfo> m_vcHeroInfo = [];

    public static void LoadConfig()
    {
        if (Open("yr_skill_1") is not { } skills)
            return;
        m_vcSkillInfo = ReadSkills(skills);
        if (Open("yr_hero_1") is { } heroes)
            m_vcHeroInfo = ReadHeroes(heroes);
    }

    /// <summary>The server's damage replaces the packaged one.</summary>
    public static void SetProfiles(int[] szSkillHarm) =>
        m_vcSkillInfo = m_vcSkillInfo.ConvertAll(skill => skill with { iHarm = szSkillHarm[skill.index] });

    public static int GetSkillHarm(int index) => m_vcSkillInfo[index].iHarm;

    /// <summary>The hero of a symbol; null when it has none.</summary>
    public static YR_HeroInfo GetHeroInfo(int index) => m_vcHeroInfo.Find(hero => hero.lisIconIds.Contains(index));

    public static YR_HeroInfo SetHeroInfoTrans(YR_AnimHeroEven form)
    {
        var hero = m_vcHeroInfo.Find(hero => hero.strName == form.Object.Parent.Name);
        hero?.pAnim = form;
        return hero;
    }

    public static bool IsHeroEffEnd() => !m_vcHeroInfo.Exists(hero => hero.bShow);
    public static bool IsLinkHeroEff(int iLinkNum) => m_vcHeroInfo.Exists(hero => hero.iLine <= iLinkNum);

    internal static List<YR_SkillInfo> ReadSkills(ConfFileReader conf) =>
    [
        .. Sections(conf, "SKILL_CONF_", "SKILL_INDEX").Select(section => new YR_SkillInfo(
            conf.GetInt(section, "SKILL_INDEX", EndOfList),
            conf.GetInt(section, "SKILL_HARM", 0),
            conf.GetString(section, "SKILL_NAME", "Name"))),
    ];

    /// <summary>Every digit of a hero's symbols is one symbol, with or without commas.</summary>
    internal static List<YR_HeroInfo> ReadHeroes(ConfFileReader conf) =>
    [
        .. Sections(conf, "HERO_CONF_", "HERO_LINK").Select(section => new YR_HeroInfo(
            [.. conf.GetString(section, "HERO_ICONID", "").Replace(",", "").Select(digit => int.Parse([digit]))],
            conf.GetInt(section, "HERO_LINK", EndOfList),
            conf.GetString(section, "HERO_NAME", "Name"))),
    ];

    /// <summary>Numbered from 0, up to the first that lacks the key.</summary>
    static IEnumerable<string> Sections(ConfFileReader conf, string prefix, string key) =>
        Enumerable.Range(0, MostEntries).Select(i => prefix + i).TakeWhile(section => conf.GetInt(section, key, EndOfList) != EndOfList);

    static ConfFileReader Open(string name)
    {
        if (FileTools.GetFileContent($"Configs/{name}") is not { } bytes)
        {
            Log.Error($"read {name}.txt error");
            return null;
        }
        var conf = new ConfFileReader();
        conf.Load(bytes);
        return conf;
    }
}
