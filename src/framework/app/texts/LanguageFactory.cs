namespace ProjectBase.Common.Language;

/// <summary>The numbers stand at the end of many file names.</summary>
public enum Language { zh_CN, en, id }

public interface ILanguageSettingInterface
{
    void SetLanguageSetting(Language eLanguage);
}

public interface ILanguageImageInterface
{
    void SetLanguageImage(Language eLanguage);
}

public interface ILanguageTextInterface
{
    void SetLanguageText(Language eLanguage);
}

/// <summary>The current language and everything on the screen that follows it. What is destroyed drops out by itself.</summary>
public static class LanguageFactory
{
    public static Language eLanguage { get; private set; } = Language.en;

    static readonly List<ILanguageSettingInterface> lisLanguageSettingInterface = [];
    static readonly List<ILanguageImageInterface> lisLanguageImageInterface = [];
    static readonly List<ILanguageTextInterface> lisLanguageTextInterface = [];

    public static void RegisterLanguageSetting(ILanguageSettingInterface component)
    {
        Register(lisLanguageSettingInterface, component);
        component.SetLanguageSetting(eLanguage);
    }

    public static void RegisterLanguageImage(ILanguageImageInterface component)
    {
        Register(lisLanguageImageInterface, component);
        component.SetLanguageImage(eLanguage);
    }

    public static void RegisterLanguageText(ILanguageTextInterface component)
    {
        Register(lisLanguageTextInterface, component);
        component.SetLanguageText(eLanguage);
    }

    /// <summary>Settings first, then pictures, then texts.</summary>
    public static void SetLanguage(Language eLanguage)
    {
        LanguageFactory.eLanguage = eLanguage;
        SetLanguageSetting(eLanguage);
        SetLanguageImage(eLanguage);
        SetLanguageText(eLanguage);
    }

    public static void SetLanguageSetting(Language eLanguage) => Array.ForEach(Living(lisLanguageSettingInterface), component => component.SetLanguageSetting(eLanguage));
    public static void SetLanguageImage(Language eLanguage) => Array.ForEach(Living(lisLanguageImageInterface), component => component.SetLanguageImage(eLanguage));
    public static void SetLanguageText(Language eLanguage) => Array.ForEach(Living(lisLanguageTextInterface), component => component.SetLanguageText(eLanguage));

    static void Register<T>(List<T> components, T component)
    {
        components.RemoveAll(IsGone);
        components.Add(component);
    }

    /// <summary>A copy, since whoever follows the language may bring others.</summary>
    static T[] Living<T>(List<T> components)
    {
        components.RemoveAll(IsGone);
        return [.. components];
    }

    static bool IsGone<T>(T component) => component is Component c && c == null;
}
