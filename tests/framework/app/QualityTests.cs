using ProjectBase.Common.Global;

namespace Framework.Tests.Data;

public sealed class QualityTests : IDisposable
{
    readonly TempFolder folder = new();

    public QualityTests()
    {
        Loop.End();
        Prefs.Open(folder.Path + "prefs");
        RenderQuality.Level = (int)QualityLevel.Medium;
    }

    public void Dispose()
    {
        Loop.End();
        Screen.FrameRate = 60;
        folder.Dispose();
    }

    [Theory]
    [InlineData(null, QualityLevel.Medium)]
    [InlineData(QualityLevel.Ultra, QualityLevel.High)]
    [InlineData(QualityLevel.VeryLow, QualityLevel.Low)]
    public void TheSavedLevelIsTakenWithinTheGamesRange(QualityLevel? saved, QualityLevel expected)
    {
        if (saved is { } level)
            Prefs.SetInt("game", (int)level);
        QualityFactory.SetDefaultQualityLevel(QualityLevel.Low, QualityLevel.High, "game");
        Assert.Equal((expected, (int)expected), (QualityFactory.GetQualityLevel(), RenderQuality.Level));
    }

    [Fact]
    public void ObjectsAndMaterialsFollowTheLevelUntilTheyAreGone()
    {
        QualityFactory.SetQualityLevel(QualityLevel.Medium);
        var o = new SceneObject("o");
        var image = o.Add<Image>();
        var shared = image.Material = new Material { Shader = "plain" };
        var active = new SceneObject("a").Add<QualityActive>();
        active.mScenode = o;
        active.lowActive = false;
        var shader = new SceneObject("s").Add<QualityShader>();
        shader.meshRenderer = image;
        shader.mediumShader = "glow";
        shader.highShader = "";
        Loop.Step(0.01f);
        Assert.Equal((true, "glow", "plain"), (o.Active, image.Material.Shader, shared.Shader));
        QualityFactory.SetQualityLevel(QualityLevel.Low);
        Assert.False(o.Active);
        active.Object.DestroyNow();
        QualityFactory.SetQualityLevel(QualityLevel.High);
        Assert.Equal((false, "glow"), (o.Active, image.Material.Shader));
        // A material that is set meanwhile gets the shader too.
        image.Material = new Material { Shader = "plain", Name = "other" };
        QualityFactory.SetQualityLevel(QualityLevel.Medium);
        Assert.Equal(("other", "glow"), (image.Material.Name, image.Material.Shader));
    }

    [Fact]
    public void AListOfMaterialsFillsTheSlotsThereAreAndAMissingListNone()
    {
        var image = new SceneObject("image").Add<Image>();
        var materials = image.Object.Add<QualityMaterials>();
        materials.mRenderer = image;
        materials.highMaterials = [new() { Name = "fine" }, new() { Name = "second" }];
        Loop.Step(0.01f);

        QualityFactory.SetQualityLevel(QualityLevel.High);
        Assert.Equal(["fine"], image.Materials.Select(material => material.Name));
        QualityFactory.SetQualityLevel(QualityLevel.Low);
        Assert.Equal("fine", image.Material.Name);
    }

    [Theory]
    // Four of five frames out of 60 are enough. Exactly 48 is not tested, because rounding would decide there.
    [InlineData(49, 1, "")]
    [InlineData(47, 1, "MediumLow")]
    [InlineData(60, 2, "")]
    public void ALowFrameRateStoresTheAdviceToLowerTheQuality(int frames, float timeScale, string advice)
    {
        Time.Scale = timeScale;
        QualityFactory.SetQualityLevel(QualityLevel.Medium);
        var analyze = new SceneObject("o").Add<QualityAnalyze>();
        analyze.SetCollectNum(3);
        Loop.Step(0.001f);
        analyze.CollectBefore($"advice{frames}");
        for (var i = 0; i < frames * 4; i++)
            Loop.Step(0.9999f / frames);
        Time.Scale = 1;
        Assert.Equal(advice, Prefs.GetText($"advice{frames}"));
        Assert.True(analyze == null);
    }
}
