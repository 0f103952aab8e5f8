/*
 * Puts the winter look on the main panel, one object at a time. Each piece is optional: snow and
 * backgrounds are simply added, while the eagle and the badge also replace the fields that the
 * rest of the panel uses. They must therefore take over the state of what they replace.
 */
namespace Thunder;

/// <summary>The main panel in winter.</summary>
public partial class Torvax_MainPanel
{
    static readonly Vector3 seasonalEaglePlace = new(-535, 68, 0);

    public SceneObject m_objSnowNode, m_objEagle, m_objRateNode, m_objFlag;

    public void ChangeChristmasSkin()
    {
        m_objFlag.Active = false;
        Seasonal.TryPlace("Torvax_Eff_Snow", m_objSnowNode, out _);
        Seasonal.TryPlace("Torvax_MainNode_Chris", m_objMainGameTypeUI, out _);
        Seasonal.TryPlace("Torvax_FreeNode_Chris", m_objFreeGameTypeUI, out _);
        if (Seasonal.TryPlace("Torvax_Eagle_Chris", m_objMainGameTypeUI, out var eagle))
            ChangeEagle(eagle);
        if (Seasonal.TryPlace("Torvax_RateNode_Chris", m_objFreeGameTypeUI, out var badge))
            ChangeBadge(badge);
        ChangePicture(m_winNoteNode.m_objDiMain, "torvax_main_di_score_1001");
        ChangePicture(m_winNoteNode.m_objDiFree, "torvax_free_di_score_1001");
    }

    static void ChangePicture(SceneObject image, [ContentName("sprite")] string sprite)
    {
        // A sprite that is not in the atlas leaves the usual picture in place.
        if (UISpriteAtlas.HasSprite(sprite))
            image.Get<Image>().Sprite = UISpriteAtlas.GetSprite(sprite);
    }

    void ChangeEagle(SceneObject eagle)
    {
        m_objEagle.Active = false;
        m_objEagle = eagle;
        eagle.LocalPosition = seasonalEaglePlace;
        var figure = eagle.GetBelow<Skeleton>(true);
        // The old figure is still in m_spiEagle here; the field may change only after its
        // animation and time have been handed on.
        Seasonal.TakeOver(m_spiEagle, figure, EagleAtRest);
        m_spiEagle = figure;
    }

    /// <summary>The skin may arrive in the middle of a series, so the new badge takes over the sum.</summary>
    void ChangeBadge(SceneObject badge)
    {
        m_objRateNode.Active = false;
        // The badge takes its place and size from the old one, unlike the eagle, which has a fixed
        // place.
        badge.LocalPosition = m_objRateNode.LocalPosition;
        badge.LocalScale = m_objRateNode.LocalScale;
        m_aniFreeTotalMultiple = badge.Get<StateMachine>();
        m_textFreeGameMultiple = TransformUtil.getChildObj(badge, "RateNumScale/RateNum").Get<Text>();
        // The new text and state machine know nothing of the series yet, so both are brought up to
        // date once the fields point to them.
        ShowFreeTotalMultiple();
        CheckPlayAnimFreeTotalMultiple();
    }
}
