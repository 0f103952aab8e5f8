using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

public enum slot_level_up_ui { Slot_btn_L_GN, Slot_btn_L_GN_backup, Slot_level_word }

/// <summary>
/// The celebration of a new level. Events in the animation of the lower layer show the number, the button and the unlocked games.
/// </summary>
public partial class Slot_Base_Eff_LevelUp : BasePanel
{
    const float FadeSeconds = 0.2f;

    public Skeleton m_spiCxUp, m_spiCxDown;
    public SceneObject m_objGameIcon;
    public Button m_btnBtn;
    public Image m_imgWordBack, m_imgWordMax;
    public Text m_textLevel;
    int m_iLevel;

    public void InitEff()
    {
        Show(false, m_spiCxUp, m_spiCxDown);
        UseLanguageSkin(m_spiCxUp);
        foreach (var child in m_objGameIcon.Children)
            child.Active = false;
        m_objGameIcon.Active = false;
        Cover(m_objGameIcon);
        SetHostSprite(m_btnBtn.Object.Get<Image>(), nameof(slot_level_up_ui.Slot_btn_L_GN));
        SetHostSprite(m_imgWordBack, nameof(slot_level_up_ui.Slot_btn_L_GN_backup));
        SetHostSprite(m_imgWordMax, nameof(slot_level_up_ui.Slot_level_word));
        HideWords();
    }

    public void SetClickAction(Action action) => m_btnBtn.Click.Add(action);

    public void PlayLeverUp(int iLevel)
    {
        PlaySound(S_SoundClip.slot_base_levelup);
        PlaySound(S_SoundClip.slot_base_levelup_start);
        m_iLevel = iLevel;
        m_textLevel.Text = iLevel.ToString();
        Restart(m_spiCxUp, "cx_up");
        Restart(m_spiCxDown, "cx_down").Event = ListenRigmoCxDown;
        m_spiCxDown.Queue("loop", true);
    }

    public void ClickBack()
    {
        ResetPose(m_spiCxUp);
        ResetPose(m_spiCxDown);
        Show(false, m_spiCxUp, m_spiCxDown);
        foreach (var icon in ShownIcons())
            HideIcon(icon);
        HideWords();
        Object.Active = false;
    }

    void HideWords()
    {
        Tween.Stop(m_textLevel.Object);
        m_textLevel.Color = Color.White.WithAlpha(0);
        Show(false, m_btnBtn, m_imgWordBack, m_imgWordMax);
    }

    void ListenRigmoCxDown(SkeletonEntry entry, ClipEvent e)
    {
        switch (e.Name)
        {
            case "btn":
                PopIn(m_btnBtn.Object.Get<Image>());
                PopIn(m_imgWordBack);
                break;
            case "jiesuo":
                Run(PlayGameIconAppear());
                break;
            case "shuzi":
                Tween.Color(m_textLevel, Color.White, FadeSeconds);
                break;
        }
    }

    static void PopIn(Image image) => PopIn(image.Object, image, 0.75f, (1.02f, 0.1f), (1.05f, 0.1f), (1, 0.167f));

    /// <summary>Fades an image in while its object's scale changes in steps.</summary>
    static void PopIn(SceneObject o, Image image, float from, params ReadOnlySpan<(float Scale, float Seconds)> steps)
    {
        Show(true, image);
        image.Color = Color.White.WithAlpha(0);
        o.LocalScale = new Vector3(from);
        var sequence = new Sequence(o);
        foreach (var (scale, seconds) in steps)
            sequence.Then(Tween.Scale(o, scale, seconds).With(Ease.Linear));
        sequence.At(0, Tween.Alpha(image, 1, FadeSeconds).With(Ease.Linear));
    }
}
