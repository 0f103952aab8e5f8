/*
 * Keeps one quality level for the whole process and passes it to the renderer, the preferences and
 * four lists of listeners. SetDefaultQualityLevel picks the game's preference key and starting
 * level and then takes the same path as a later change, through SetQualityLevel. Until it has run,
 * changes are saved under the general key.
 */
using Framework;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>
/// The numbers are stored in the preferences and index the listeners' arrays, so the order has to
/// stay: a saved 3 means High.
/// </summary>
public enum QualityLevel { VeryLow, Low, Medium, High, VeryHigh, Ultra }

/// <summary>The graphics quality that the player chose, saved per game, and its listeners.</summary>
public static partial class QualityFactory
{
    static string strQualityLevelKey = "QualityLevel";
    static QualityLevel eQualityLevel = QualityLevel.Medium;

    static readonly ListenerList<IQualitySettingInterface> lisQualitySettingInterface = new();
    static readonly ListenerList<IQualityMaterialInterface> lisQualityMaterialInterface = new();
    static readonly ListenerList<IQualityShaderInterface> lisQualityShaderInterface = new();
    static readonly ListenerList<IQualityActiveInterface> lisQualityActiveInterface = new();

    public static QualityLevel GetQualityLevel() => eQualityLevel;

    /// <summary>Applies the level saved under the game's key, clamped to the levels that the game has.</summary>
    public static void SetDefaultQualityLevel(QualityLevel eMin, QualityLevel eMax, string strKey)
    {
        strQualityLevelKey = strKey;
        // Takes the renderer's real level, so that SetQualityLevel compares with what is in force.
        // With the renderer at 5 and 2 saved, the initial Medium would equal the saved level and
        // the renderer would stay at 5.
        eQualityLevel = (QualityLevel)RenderQuality.Level;
        // With nothing saved the start is Medium, which is clamped too: if eMin is High, the game
        // starts at High. Clamp throws if eMin is above eMax.
        SetQualityLevel((QualityLevel)Math.Clamp(Prefs.GetInt(strKey, (int)QualityLevel.Medium), (int)eMin, (int)eMax));
    }

    public static void SetQualityLevel(QualityLevel eLevel)
    {
        // Guards just the saving and the renderer. The message and the listeners below follow even
        // when the level is unchanged.
        if (eLevel != eQualityLevel)
        {
            eQualityLevel = eLevel;
            Prefs.SetInt(strQualityLevelKey, (int)eLevel);
            Prefs.Save();
            RenderQuality.Level = (int)eLevel;
        }
        if (InsideMsgUtil.HasDefaultHandler)
            InsideMsgUtil.SendInsideMsg(GameDefine.QUALITY_ANALYZE, null);
        SetQualitySetting(eLevel);
        SetQualityMaterial(eLevel);
        SetQualityShader(eLevel);
        SetQualityActive(eLevel);
    }

    public static void RegisterQualitySetting(IQualitySettingInterface listener) =>
        Register(lisQualitySettingInterface, listener, listener.SetQualitySetting);
    public static void RegisterQualityMaterial(IQualityMaterialInterface listener) =>
        Register(lisQualityMaterialInterface, listener, listener.SetQualityMaterial);
    public static void RegisterQualityShader(IQualityShaderInterface listener) =>
        Register(lisQualityShaderInterface, listener, listener.SetQualityShader);
    public static void RegisterQualityActive(IQualityActiveInterface listener) =>
        Register(lisQualityActiveInterface, listener, listener.SetQualityActive);

    /// <summary>
    /// Applies the present level at once; otherwise an object created after the last change would
    /// keep its own look until the next one.
    /// </summary>
    static void Register<T>(ListenerList<T> listeners, T listener, Action<QualityLevel> apply)
    {
        listeners.Add(listener);
        apply(eQualityLevel);
    }

    /// <summary>
    /// Called directly, this and its three siblings notify one group without changing the stored
    /// level, which later registrants still receive.
    /// </summary>
    public static void SetQualitySetting(QualityLevel eLevel) =>
        lisQualitySettingInterface.Notify(listener => listener.SetQualitySetting(eLevel));
    public static void SetQualityMaterial(QualityLevel eLevel) =>
        lisQualityMaterialInterface.Notify(listener => listener.SetQualityMaterial(eLevel));
    public static void SetQualityShader(QualityLevel eLevel) =>
        lisQualityShaderInterface.Notify(listener => listener.SetQualityShader(eLevel));
    public static void SetQualityActive(QualityLevel eLevel) =>
        lisQualityActiveInterface.Notify(listener => listener.SetQualityActive(eLevel));
}
