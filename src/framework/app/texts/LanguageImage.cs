namespace ProjectBase.Common.Language;

/// <summary>
/// Shows the sprite of that name, at its native size, from the atlas that the scene has loaded for the current language.
/// </summary>
public class LanguageImage : Script, ILanguageImageInterface
{
    /// <summary>The image on the same object unless another one is bound.</summary>
    public Image mImage;
    public string mName = "";

    protected override void OnCreate()
    {
        if (mImage == null)
            mImage = Object.Get<Image>();
        // Not in OnStart: what is shown late in a frame is drawn before that.
        LanguageFactory.RegisterLanguageImage(this);
    }

    public void SetLanguageImage(Language eLanguage)
    {
        if (mImage == null || string.IsNullOrEmpty(mName))
            return;
        mImage.Sprite = UISpriteAtlas.GetSprite(mName);
        mImage.SetNativeSize();
    }
}
