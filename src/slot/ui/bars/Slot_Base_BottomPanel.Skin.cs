/*
 * Dresses the spin and stop buttons in a skin, which InitPanel requests through ChangeSpinSkin.
 * That method loads the skin's settings, which the other methods then read through the static Skin
 * property, so loading has to come first. The back, middle and top layers follow, and the pictures
 * change last. Later, ShowSpinBtn and ShowStopBtn call ChangeSkinBtnSpinColor to make the layers
 * match the button's state.
 */
using ProjectBase.Common.Language;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Changes the look of the spin and stop buttons. A skin has its own pictures and up to three animated layers.</summary>
public partial class Slot_Base_BottomPanel
{
    const int SkinWithBackAsMiddle = 125;

    public Image m_imgSpinBtnBg;
    public SceneObject m_objSkinBackPar, m_objSkinMidPar, m_objSkinSgPar;
    /// <summary>The animated layers: top, back and middle. The top one comes from the layout until a skin replaces it.</summary>
    public Skeleton m_spiSkinSg, m_spiSkinBack, m_spiSkinMid;

    static Slot_Base_SkinBtnSpinInfo Skin => Slot_Base_SkinBtnSpinProfiles.m_skinBtnSpinInfo;

    public virtual void ChangeSpinSkin(int iSkinId)
    {
        Slot_Base_SkinBtnSpinProfiles.LoadAssetConfig(iSkinId);
        // The checks run from left to right and end at the first layer that can't be loaded.
        // Layers replaced before it stay, and the pictures keep their former look. Without
        // settings nothing changes.
        if (Skin != null && LoadBackLayer() && LoadMiddleLayer() && LoadTopLayer())
            ChangeImages();
    }

    void ChangeSkinBtnSpinColor(int iType)
    {
        if (Skin == null)
            return;
        Tint(m_spiSkinSg, Skin.m_iSgChangeColor);
        Tint(m_spiSkinMid, Skin.m_iMidChangeColor);
        Tint(m_spiSkinBack, Skin.m_iBackChangeColor);

        void Tint(Skeleton layer, int follows)
        {
            // A follow value of 0 keeps a layer's colour fixed. Otherwise the state picks the
            // skeleton's skin: 0 gives "spin", 1 gives "stop" and 2 gives "idle".
            if (layer != null && follows != 0)
                layer.Skin = iType switch { StopGray => "spin", StopReady => "stop", _ => "idle" };
        }
    }

    /// <summary>
    /// A 0 in the settings means that the skin has no such layer. This counts as success, so the
    /// remaining steps still run.
    /// </summary>
    bool LoadBackLayer() => Skin.m_iSkinBack == 0
        || LoadLayer(ref m_spiSkinBack, "Back_", m_objSkinBackPar, Skin.m_vSkinBackPos, Skin.m_fSkinBackScale, Skin.m_strSkinBackAnimName);

    bool LoadMiddleLayer()
    {
        // Skin 125 takes its middle layer from the object Slot_Base_Skin_BtnSpin_Back_125; other
        // skins use a name with "Mid_".
        var kind = Skin.m_iSkinId == SkinWithBackAsMiddle ? "Back_" : "Mid_";
        return Skin.m_iSkinMid == 0
            || LoadLayer(ref m_spiSkinMid, kind, m_objSkinMidPar, Skin.m_vSkinMidPos, Skin.m_fSkinMidScale, Skin.m_strSkinMidAnimName);
    }

    bool LoadTopLayer()
    {
        // Kept because LoadLayer overwrites the field, and the former layer must still be hidden
        // afterwards.
        var before = m_spiSkinSg;
        if (Skin.m_iSkinSg == 0)
        {
            Show(false, before);
            return true;
        }
        // Unless the colour setting is 1, the new layer goes where the current top layer is, so
        // there must be one already.
        var parent = Skin.m_iSgChangeColor == 1 ? m_objSkinSgPar : before.Object.Parent;
        if (!LoadLayer(ref m_spiSkinSg, "Sg_", parent, Skin.m_vSkinSgPos, Skin.m_fSkinSgScale, Skin.m_strSkinSgAnimName))
            return false;
        // Hides the replaced layer. If the lookup returned the same skeleton again, it stays
        // shown.
        Show(before == m_spiSkinSg, before);
        return true;
    }

    static bool LoadLayer(ref Skeleton layer, string kind, SceneObject parent, Vector3 at, float scale, string animation)
    {
        var loaded = SlotAssets.Find($"Slot_Base_Skin_BtnSpin_{kind}{Skin.m_iSkinId}");
        var skeleton = loaded == null ? null : loaded.Get<Skeleton>();
        if (skeleton == null)
            return false;
        // Assigned only after the skeleton has been found, so a failed load leaves the caller's
        // field as it was.
        layer = skeleton;
        loaded.SetParent(parent, false);
        loaded.LocalPosition = at;
        loaded.LocalScale = new Vector3(scale);
        Restart(skeleton, animation, true);
        return true;
    }

    void ChangeImages()
    {
        var skin = Skin;
        UISpriteAtlas.AddSpriteAtlas($"slot_base_skin_btnspin_{skin.m_iSkinId}", SlotAssets.Type);
        ChangeControl(m_btnSpin, skin.m_strSpin, skin.m_strSpinWord, skin.m_vSpinWordPos, skin.m_fSpinWordScale);
        ChangeControl(m_btnStop, skin.m_strStop, skin.m_strStopWord, skin.m_vStopWordPos, skin.m_fStopWordScale);
        // These three use the "Up" position for the word, apart from the plain stop button's.
        foreach (var stop in new[] { m_btnStopAuto, m_btnStopBonus, m_btnStopUnless })
            ChangeControl(stop, skin.m_strStop, skin.m_strStopWord, skin.m_vStopWordUpPos, skin.m_StopWordUpScale);
        ChangeControl(m_imgStopGray, skin.m_strStopGray, skin.m_strStopGrayWord, skin.m_vStopGrayWordPos, skin.m_fStopGrayWordScale);

        SetSkinSprite(m_imgSpinBtnBg, skin.m_strBtnDi);
        m_imgSpinBtnBg.Object.LocalPosition = skin.m_vBtnDiPos;
        Place(m_textAutoSpinNum.Object, skin.m_vAutoSpinNumPos, skin.m_fAutoSpinNumScale);
        Place(LabelOf(m_btnStopBonus, 1).Object, skin.m_vUntilBonusPos, skin.m_fUntilBonusScale);
        Place(LabelOf(m_btnStopUnless, 1).Object, skin.m_vUnlessPos, skin.m_fUnlessScale);
    }

    static void ChangeControl(Component control, string sprite, string labelSprite, Vector2 labelAt, float labelScale)
    {
        SetSkinSprite(control.Object.Get<Image>(), sprite);
        var label = LabelOf(control, 0);
        SetSkinSprite(label, labelSprite);
        Place(label.Object, labelAt, labelScale);
        // Otherwise the component would set the picture for the current language again in its first frame.
        var word = label.Object.Get<LanguageImage>();
        if (word != null)
            word.mName = "";
    }

    /// <summary>
    /// Relies on the order of the children in the layout: 0 is the word, and 1 is the second label
    /// of the bonus and endless buttons.
    /// </summary>
    static Image LabelOf(Component control, int child) => control.Object.Children[child].GetBelow<Image>(true);

    static void SetSkinSprite(Image image, string stem)
    {
        image.Sprite = UISpriteAtlas.GetSprite(stem + Skin.m_iSkinId);
        image.SetNativeSize();
    }
}
