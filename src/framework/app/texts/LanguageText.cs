using ProjectBase.Common.Global;

namespace ProjectBase.Common.Language;

/// <summary>Fills a text by its key. A panel may change the key and set the text again.</summary>
public class LanguageText : Script, ILanguageTextInterface
{
    /// <summary>The text on the same object unless another one is bound.</summary>
    public TextBlock mText;
    public string mKey = "";
    /// <summary>The text that is shown when the table lacks the key.</summary>
    public string mValue = "";
    /// <summary>Whether the text comes from the base table instead of the game's own.</summary>
    public bool mBase;

    protected override void OnCreate()
    {
        if (mText == null)
            mText = Object.Get<TextBlock>();
        // Not in OnStart: what is shown late in a frame is drawn before that.
        LanguageFactory.RegisterLanguageText(this);
    }

    public void SetLanguageText(Language eLanguage)
    {
        // The loaded tables already hold the current language.
        if (mText != null && !string.IsNullOrEmpty(mKey))
            mText.Text = mBase ? GlobeText.GetBaseText(mKey, mValue) : GlobeText.GetGameText(mKey, mValue);
    }
}
