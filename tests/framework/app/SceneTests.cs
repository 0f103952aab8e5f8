using System.Numerics;
using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Framework.Tests.Data;

/// <summary>The start-up of scenes, with a loader that the test drives.</summary>
public sealed class SceneTests : IDisposable
{
    readonly LogLines log = new();

    public SceneTests() => Loop.End();

    public void Dispose()
    {
        Loop.End();
        AppBackCocosManager.ResetForTests();
        AssetUtil.DestoryAsset();
        Screen.SetSize(1280, 720);
        log.Dispose();
    }

    static void Seconds(float seconds)
    {
        for (var left = (int)MathF.Round(seconds / 0.05f); left > 0; left--)
            Loop.Step(0.05f);
    }

    static TestScene Start(int steps = 1)
    {
        TestScene.Loader = new Loader();
        TestScene.Steps = steps;
        return new SceneObject("scene").Add<TestScene>();
    }

    [Fact]
    public void StartsInOrderOnceTheScreenHasTheOrientation()
    {
        Screen.OrientationWanted += Ignore;
        try
        {
            var scene = Start(2);
            Seconds(1);
            Assert.Equal("info before", scene.Take());
            Screen.SetSize(720, 1280);
            Seconds(0.2f);
            Assert.Equal("turned load", scene.Take());
            AssetUtil.SetAsset(2, "UI_Root",
                new SceneObject("UI_Root", new SceneObject("shelf", new SceneObject("top"))) { Active = false });
            TestScene.Loader.Listener.LoadAssetFinal();
            TestScene.Loader.Listener.LoadAssetFinal();
            Assert.Equal("load progress 5:1", scene.Take());
            Seconds(0.2f);
            Assert.Equal("final", scene.Take());
            Assert.Equal("top", SceneObject.Find("UI_Root").Parent.Name);
        }
        finally
        {
            Screen.OrientationWanted -= Ignore;
        }

        static void Ignore(bool portrait) { }
    }

    [Fact]
    public void AStalledLoadIsAnErrorAndARetryResetsTheTimer()
    {
        var scene = Start();
        Screen.SetSize(720, 1280);
        Seconds(0.2f);
        scene.Take();
        for (var second = 0; second < 16; second++)
        {
            TestScene.Loader.Listener.SetCurrentProcess(3, 0, 1, 0);
            Seconds(1.05f);
        }
        Assert.EndsWith("progress 3:0 error 3 Loading Unknown Error![0:3:0/1:0.00]", scene.Take());
        for (var second = 0; second < 14; second++)
        {
            TestScene.Loader.Listener.SetCurrentProcess(3, 0, 1, 0);
            Seconds(1.05f);
        }
        Assert.DoesNotContain("error", scene.Take());
    }

    [Fact]
    public void ASceneWithoutItsScreenReportsAnError()
    {
        var scene = Start();
        Screen.SetSize(720, 1280);
        Seconds(0.2f);
        scene.Take();
        TestScene.Loader.Listener.LoadAssetFinal();
        Assert.Equal("error -1 The screen 'UI_Root' is neither in the scene nor among the loaded assets", scene.Take());
    }

    [Fact]
    public void ASceneIsNotSetUpOnceThePlayerLeaves()
    {
        var scene = Start();
        Screen.SetSize(720, 1280);
        Seconds(0.2f);
        AssetUtil.SetAsset(2, "UI_Root", new SceneObject("UI_Root"));
        TestScene.Loader.Listener.LoadAssetFinal();
        using (new Host())
            AppBackCocosManager.QuitGame_ToLogin();
        scene.Take();
        Seconds(0.2f);
        Assert.Equal("", scene.Take());
    }

    [Theory]
    [InlineData(1080, 2160, 720, 1280, 0)]
    [InlineData(1080, 2159, 720, 1280, 1)]
    [InlineData(1280, 720, 1280, 720, 0)]
    [InlineData(2160, 1080, 1280, 720, 1)]
    public void UiFitsTheScreen(int width, int height, int x, int y, int match)
    {
        var canvas = Screens(width, height, out var scene).Child("UI Canvas/100").Get<Canvas>();
        canvas.Reference = new Vector2(720, 1280);
        scene.AdaptUI_Default();
        Assert.Equal((new Vector2(x, y), match), (canvas.Reference, (int)canvas.Match));
    }

    [Theory]
    [InlineData(1080, 2400, "top 720x1600 bottom 720x1600")]
    [InlineData(1080, 1920, "")]
    [InlineData(1536, 2048, "left 960x1280 right 960x1280")]
    [InlineData(2400, 1080, "left 1600x720 right 1600x720")]
    [InlineData(1024, 768, "top 1280x960 bottom 1280x960")]
    [InlineData(1280, 720, "")]
    public void BlackCoversWhatLiesBeyondTheDesign(int width, int height, string bars)
    {
        var root = Screens(width, height, out var scene);
        scene.AddBlackMask_OutSafeArea(1560);
        scene.AddBlackMask_OutSafeArea(1560);
        var mask = root.Child("UI Canvas/10000_mask");
        Assert.Equal(bars,
            string.Join(" ", mask.Children.Select(b => $"{b.Name["bgBorder_".Length..]} {MathF.Round(b.Size.X)}x{MathF.Round(b.Size.Y)}")));
        Assert.Equal(10000, mask.Get<Canvas>().Order);
    }

    [Theory]
    [InlineData(960, 1040)]
    [InlineData(480, 1280)]
    public void TheSplashCoversItsCanvas(int width, int height)
    {
        var canvas = Screens(width, height, out var scene).Child("UI Canvas/100");
        scene.AdaptUI_Default();
        var splash = new SceneObject("SplashPanel", canvas);
        foreach (var picture in new[] { "Logo", "ImgWord", "NumDi" })
            new SceneObject(picture, splash).Add<Image>();
        new SceneObject("TextNum", splash).Add<Text>();
        splash.Add<Image>();
        splash.Add<SplashPanel>().ShowSplash(1, 800, 1600);
        Assert.Equal(splash.Size, Vector2.Max(splash.Size, canvas.Size));
    }

    [Fact]
    public void AWindowThatChangesItsShapeIsFittedAgain()
    {
        var scene = Start();
        var root = new SceneObject("UI_Root");
        var canvas = new SceneObject("100", new SceneObject("UI Canvas", root)).Add<Canvas>();
        Screen.SetSize(720, 1280);
        Seconds(0.2f);
        Assert.Equal((1, 0), ((int)canvas.Match, root.Child("UI Canvas/10000_mask").Children.Count));
        Screen.SetSize(1080, 2400);
        Assert.Equal((0, 2), ((int)canvas.Match, root.Child("UI Canvas/10000_mask").Children.Count));
        scene.Object.DestroyNow();
        Screen.SetSize(720, 1280);
        Assert.Equal(0, (int)canvas.Match);
    }

    static SceneObject Screens(int width, int height, out TestScene scene)
    {
        Screen.SetSize(width, height);
        var root = new SceneObject("UI_Root");
        new SceneObject("100", new SceneObject("UI Canvas", root)).Add<Canvas>();
        scene = new SceneObject("scene") { Active = false }.Add<TestScene>();
        scene.InitScreenOrientation(width > height, true, 1560);
        return root;
    }

    sealed class Loader : IAssetLoad
    {
        public IAssetLoadEvent Listener { get; private set; }

        public void StartLoad(IAssetLoadMode mode, IAssetLoadEvent listener, int type, SceneObject warehouse, bool async, bool debugger) =>
            Listener = listener;
        public void ReLoad(IAssetLoadMode mode, IAssetLoadEvent listener, int type, SceneObject warehouse, bool async, bool debugger) =>
            Listener = listener;
    }

    sealed class TestScene : BaseScene
    {
        public static Loader Loader;
        public static int Steps;

        readonly List<string> heard = [];

        public string Take()
        {
            var all = string.Join(" ", heard);
            heard.Clear();
            return all;
        }

        public override SceneInitInfo GetSceneInitInfo()
        {
            var info = new SceneInitInfo { m_bLoadAsset = true, m_bInitUIAsset = true, m_sUIAssetRootName = "UI_Root", m_iUIAssetType = 2 };
            info.dispatcherInfo.m_type = ProjectBase.Common.Net.DispathcerType.SINGLE;
            for (var i = 0; i < Steps; i++)
                info.m_lisResourceDataInfos.Add(new ResourceData { assetLoad = Loader });
            return info;
        }

        public override void InitInfo() => heard.Add("info");

        public override void InitBefore()
        {
            heard.Add("before");
            InitScreenOrientation(false, true, 1560);
        }

        public override void CallBackCheckOrientationOK() => heard.Add("turned");
        public override void CallBackLoadingBefor() => heard.Add("load");
        public override void CallBackLoadingProcess(int iType, float process) => heard.Add($"progress {iType}:{process}");
        public override void CallBaclLoadingError(string error, int iType) => heard.Add($"error {iType} {error}");
        public override void InitFinal() => heard.Add("final");
    }
}
