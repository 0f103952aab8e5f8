using Framework;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

public enum QualityLevel { VeryLow, Low, Medium, High, VeryHigh, Ultra }

/// <summary>The graphics quality that the player chose, kept per game, and everyone who follows it.</summary>
public static partial class QualityFactory
{
    static string strQualityLevelKey = "QualityLevel";
    static QualityLevel eQualityLevel = QualityLevel.Medium;

    static readonly Followers<IQualitySettingInterface> lisQualitySettingInterface = new();
    static readonly Followers<IQualityMaterialInterface> lisQualityMaterialInterface = new();
    static readonly Followers<IQualityShaderInterface> lisQualityShaderInterface = new();
    static readonly Followers<IQualityActiveInterface> lisQualityActiveInterface = new();

    public static QualityLevel GetQualityLevel() => eQualityLevel;

    /// <summary>Takes up what was saved under the game's key, within the levels that the game has.</summary>
    public static void SetDefaultQualityLevel(QualityLevel eMin, QualityLevel eMax, string strKey)
    {
        strQualityLevelKey = strKey;
        eQualityLevel = (QualityLevel)RenderQuality.Level;
        SetQualityLevel((QualityLevel)Math.Clamp(Prefs.GetInt(strKey, (int)QualityLevel.Medium), (int)eMin, (int)eMax));
    }

    public static void SetQualityLevel(QualityLevel eLevel)
    {
        if (eLevel != eQualityLevel)
        {
            eQualityLevel = eLevel;
            Prefs.SetInt(strQualityLevelKey, (int)eLevel);
            Prefs.Save();
            RenderQuality.Level = (int)eLevel;
        }
        if (InsideMsgUtil.HasDefaultHandler)
            InsideMsgUtil.SendInsideMsg("qualityAnalyze", null);
        SetQualitySetting(eLevel);
        SetQualityMaterial(eLevel);
        SetQualityShader(eLevel);
        SetQualityActive(eLevel);
    }

    public static void RegisterQualitySetting(IQualitySettingInterface one) => Register(lisQualitySettingInterface, one, one.SetQualitySetting);
    public static void RegisterQualityMaterial(IQualityMaterialInterface one) => Register(lisQualityMaterialInterface, one, one.SetQualityMaterial);
    public static void RegisterQualityShader(IQualityShaderInterface one) => Register(lisQualityShaderInterface, one, one.SetQualityShader);
    public static void RegisterQualityActive(IQualityActiveInterface one) => Register(lisQualityActiveInterface, one, one.SetQualityActive);

    static void Register<T>(Followers<T> all, T one, Action<QualityLevel> tell)
    {
        all.Add(one);
        tell(eQualityLevel);
    }

    public static void SetQualitySetting(QualityLevel eLevel) => lisQualitySettingInterface.Tell(one => one.SetQualitySetting(eLevel));
    public static void SetQualityMaterial(QualityLevel eLevel) => lisQualityMaterialInterface.Tell(one => one.SetQualityMaterial(eLevel));
    public static void SetQualityShader(QualityLevel eLevel) => lisQualityShaderInterface.Tell(one => one.SetQualityShader(eLevel));
    public static void SetQualityActive(QualityLevel eLevel) => lisQualityActiveInterface.Tell(one => one.SetQualityActive(eLevel));
}
