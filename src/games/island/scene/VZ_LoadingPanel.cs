using ProjectBase.Common.Language;

/// <summary>Covers the game until the server has sent the player's state.</summary>
public class VZ_LoadingPanel : Script, ILoadingPicture
{
    const float LeastShown = 0.01f, BarWidth = 720, EffectStartX = -364, EffectEndX = 350;

    static VZ_LoadingPanel instance;

    public Text textProcess;
    public Image imageProcess;
    public LanguageText textTips;

    /// <summary>The light at the end of the bar, which moves with it.</summary>
    public SceneObject objEffect;

    public static VZ_LoadingPanel GetInstance() => instance;

    protected override void OnCreate() => instance = this;

    public void SetProcess(float process)
    {
        var shown = Math.Max(process, LeastShown);
        textProcess.Text = $"{(int)(shown * 100)}%";
        imageProcess.FillAmount = shown;
        objEffect.LocalPosition = new Vector3(Math.Min(BarWidth * shown + EffectStartX, EffectEndX), objEffect.LocalPosition.Y, 0);
    }

    /// <param name="bBase">The key is one of the base texts, not of the game's.</param>
    public void SetLoadingTips([ContentName("text")] string key, bool bBase)
    {
        textTips.mKey = key;
        textTips.mBase = bBase;
        textTips.SetLanguageText((Language)GDUtil.globalParams.m_iLanguageType);
    }

    public void ShowUI(bool active, bool mask) => Object.Active = active;
}
