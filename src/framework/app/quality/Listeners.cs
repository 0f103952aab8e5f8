/*
 * One interface for each of QualityFactory's listener lists; it calls the method on registration
 * and at each SetQualityLevel.
 */
namespace ProjectBase.Common.Global;

public interface IQualitySettingInterface { void SetQualitySetting(QualityLevel eLevel); }

public interface IQualityMaterialInterface { void SetQualityMaterial(QualityLevel eLevel); }

public interface IQualityShaderInterface { void SetQualityShader(QualityLevel eLevel); }

public interface IQualityActiveInterface { void SetQualityActive(QualityLevel eLevel); }
