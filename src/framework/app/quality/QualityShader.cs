using ProjectBase.Common.Global;

/// <summary>Draws a graphic with another shader at each quality level. The material becomes the graphic's own, so that others keep theirs.</summary>
public class QualityShader : Script, IQualityShaderInterface
{
    public Graphic meshRenderer;
    public string veryLowShader, lowShader, mediumShader, highShader, veryHighShader, ultraShader;

    Material own;

    protected override void OnStart() => QualityFactory.RegisterQualityShader(this);

    public void SetQualityShader(QualityLevel eLevel)
    {
        string[] shaders = [veryLowShader, lowShader, mediumShader, highShader, veryHighShader, ultraShader];
        if (meshRenderer == null || shaders.ElementAtOrDefault((int)eLevel) is not { Length: > 0 } shader)
            return;
        if (own == null || meshRenderer.Material != own)
            own = meshRenderer.Material?.Copy() ?? new Material();
        own.Shader = shader;
        meshRenderer.Material = own;
    }
}
