/*
 * Plays the loading panel's closing transition and posts ENTERROOM shortly before it ends. The
 * message comes from an event that OnCreate adds to the second transition clip, while
 * PlayLoadingTranslation starts the first. In an open season the logo is exchanged too.
 */
namespace Thunder;

/// <summary>Ends with a bolt of lightning, in whose glare the game appears.</summary>
public class Torvax_LoadingPanel : Slot_Base_LoadingPanel
{
    /// <summary>The room is entered so long before the transition's end.</summary>
    const float EnterEarlySeconds = 0.5f;

    public StateMachine m_animLoading;
    public Image m_imgIconCenter;

    public void PlayLoadingTranslation()
    {
        PlaySound(Torvax_SoundClip.torvax_role_entrance);
        m_animLoading.Play(Torvax_AnimState.torvax_anim_loading_translation1);
    }

    public void PlayLoadingTranslationEnd() => SlotUi.Post(S_GameDefine.ENTERROOM);

    protected override void OnCreate()
    {
        base.OnCreate();
        RegistEndEvent();
    }

    protected override void OnStart()
    {
        // The season's manager must exist by now, as its instance is set in its own OnCreate.
        if (!Torvax_ChrisManager.GetInstance().IsTorvaxChistmasOpen())
            return;
        m_imgIconCenter.Sprite = UISpriteAtlas.GetSprite("torvax_loading_logo_1001");
        m_imgIconCenter.SetNativeSize();
    }

    void RegistEndEvent()
    {
        var clip = m_animLoading.Controller.Clips.First(clip => clip.Name == nameof(Torvax_AnimState.torvax_anim_loading_translation2));
        // A clip of 3 seconds would fire at 2.5. The clip is looked up by name, and First throws
        // if the controller lacks it.
        clip.AddEvent(this, nameof(PlayLoadingTranslationEnd), clip.Length - EnterEarlySeconds);
    }
}
