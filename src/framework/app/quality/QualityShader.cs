using ProjectBase.Common.Global;

/// <summary>Gives a graphic a shader for each quality level. The material is copied first, since others may share it.</summary>
public class QualityShader : Script, IQualityShaderInterface
{
    public Graphic meshRenderer;
    public string veryLowShader, lowShader, mediumShader, highShader, veryHighShader, ultraShader;

    Material materialCopy;

    protected override void OnStart() => QualityFactory.RegisterQualityShader(this);

    public void SetQualityShader(QualityLevel eLevel)
    {
        string[] shaders = [veryLowShader, lowShader, mediumShader, highShader, veryHighShader, ultraShader];
        if (meshRenderer == null || shaders.ElementAtOrDefault((int)eLevel) is not { Length: > 0 } shader)
            return;
        if (materialCopy == null || meshRenderer.Material != materialCopy)
            materialCopy = meshRenderer.Material?.Copy() ?? new Material();
        materialCopy.Shader = shader;
        meshRenderer.Material = materialCopy;
    }
}
