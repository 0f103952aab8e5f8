using System.Globalization;
using System.Numerics;

namespace ProjectBase.Common;

/// <summary>The picture that a player sees while a game loads: a turning emblem and a percentage.</summary>
public class SplashPanel : Script, ILoadingPicture
{
    const float DegreesPerSecond = -250;
    const string Folder = "mobrix_splash/";

    static SplashPanel splashPanel;

    Image imageLogo, imageBackground, imageLoading, imageNumDi;
    Text textSplashNum;
    float m_fTimeBeginShow;
    bool bRemoveSplash;
    float fMinShowTime = 1;

    public static SplashPanel GetInstance() => splashPanel;

    protected override void OnCreate()
    {
        splashPanel = this;
        imageBackground = Object.Get<Image>();
        imageLogo = HiddenChild<Image>("Logo");
        imageLoading = HiddenChild<Image>("ImgWord");
        imageNumDi = HiddenChild<Image>("NumDi");
        textSplashNum = HiddenChild<Text>("TextNum");
    }

    T HiddenChild<T>(string name) where T : Component
    {
        var part = Object.Child(name);
        part.Active = false;
        return part.Get<T>();
    }

    /// <summary>
    /// Shows the splash, at least as large as its canvas, so that the game's loading picture behind it does not stick out.
    /// Its orientation follows from the size, not from the first argument.
    /// </summary>
    public void ShowSplash(int iScreenOrientation, int iWidth, int iHeight)
    {
        Show(imageBackground, "qx_loading_bg");
        imageBackground.Object.Size = Vector2.Max(new Vector2(iWidth, iHeight), Object.Parent.Size);
        Show(imageLogo, "qx_loading_pic");
        Show(imageLoading, "qx_loading");
        Show(imageNumDi, "qx_loading_numbg");
        textSplashNum.Object.Active = true;
        SetProcess(0);
        m_fTimeBeginShow = Time.Real;
        bRemoveSplash = false;
        Cancel(CheckRemove);
        Every(0.1f, 0.1f, CheckRemove);
    }

    static void Show(Image image, string file)
    {
        image.Sprite = UISpriteFrame.GetSpriteWithFile(BRK_CommMethod.BrkAssets_FilePathCombine($"{Folder}{file}.png"));
        image.SetNativeSize();
        image.Object.Active = true;
    }

    public void SetProcess(float fProcess) => textSplashNum.Text = ((int)(fProcess * 100)).ToString(CultureInfo.InvariantCulture) + "%";

    public void SetMinShowTime(float fTime) => fMinShowTime = Math.Max(0.1f, fTime);

    /// <summary>Removes the splash as soon as its minimum time is over.</summary>
    public void RemoveSplash()
    {
        bRemoveSplash = true;
        CheckRemove();
    }

    void CheckRemove()
    {
        if (!bRemoveSplash || Time.Real - m_fTimeBeginShow < fMinShowTime)
            return;
        Cancel(CheckRemove);
        Object.Active = false;
        Object.Destroy();
    }

    protected override void OnFrame() => imageLogo.Object.Turn += DegreesPerSecond * Time.Delta;
}
