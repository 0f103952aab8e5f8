using Framework;

namespace ProjectBase.Common.Language;

/// <summary>The languages. Their numbers stand at the end of many file names.</summary>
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

/// <summary>The current language and its listeners.</summary>
public static class LanguageFactory
{
    public static Language eLanguage { get; private set; } = Language.en;

    static readonly ListenerList<ILanguageSettingInterface> lisLanguageSettingInterface = new();
    static readonly ListenerList<ILanguageImageInterface> lisLanguageImageInterface = new();
    static readonly ListenerList<ILanguageTextInterface> lisLanguageTextInterface = new();

    public static void RegisterLanguageSetting(ILanguageSettingInterface component)
    {
        lisLanguageSettingInterface.Add(component);
        component.SetLanguageSetting(eLanguage);
    }

    public static void RegisterLanguageImage(ILanguageImageInterface component)
    {
        lisLanguageImageInterface.Add(component);
        component.SetLanguageImage(eLanguage);
    }

    public static void RegisterLanguageText(ILanguageTextInterface component)
    {
        lisLanguageTextInterface.Add(component);
        component.SetLanguageText(eLanguage);
    }

    /// <summary>Changes the language and informs the listeners in order: settings first, then pictures, then texts.</summary>
    public static void SetLanguage(Language eLanguage)
    {
        LanguageFactory.eLanguage = eLanguage;
        SetLanguageSetting(eLanguage);
        SetLanguageImage(eLanguage);
        SetLanguageText(eLanguage);
    }

    public static void SetLanguageSetting(Language eLanguage) =>
        lisLanguageSettingInterface.Notify(component => component.SetLanguageSetting(eLanguage));
    public static void SetLanguageImage(Language eLanguage) =>
        lisLanguageImageInterface.Notify(component => component.SetLanguageImage(eLanguage));
    public static void SetLanguageText(Language eLanguage) =>
        lisLanguageTextInterface.Notify(component => component.SetLanguageText(eLanguage));
}
