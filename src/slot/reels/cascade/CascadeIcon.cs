namespace Slot_Base;

/// <summary>
/// A cell of a cascade game: a picture with a label for its multiplier. An animated scatter or orb can replace the picture. These
/// animations belong to the effect panel, and the cell only moves them.
/// </summary>
public abstract class CascadeIcon : FallingCell
{
    protected Image m_imgIcon;
    protected Text m_textImgText;

    int m_iImgTextNum = 1;
    Skeleton m_spiImgBonus, m_spiImgScatter;
    CascadeNumber m_multipleNum;

    /// <summary>The text after the number of a multiplier.</summary>
    protected virtual string TimesSign => "x";

    public override void Init()
    {
        m_imgIcon = Object.Get<Image>();
        m_textImgText = Object.GetBelow<Text>(true);
    }

    public void SetInfo(int iIconId, int iMultiple)
    {
        SetImg(iIconId, iMultiple);
        SetImgText(iMultiple);
        m_bSetInfo = true;
    }

    public abstract void SetImg(int iIconId, int iMultiple);

    public virtual void SetImgText(int iMultiple)
    {
        m_iImgTextNum = Math.Max(1, iMultiple);
        m_textImgText.Object.Active = iMultiple >= 1;
        if (iMultiple >= 1)
            m_textImgText.Text = $"{iMultiple}{TimesSign}";
    }

    /// <summary>The cell's multiplier; 1 when it has none.</summary>
    public int GetImgTextNum() => m_iImgTextNum;

    public bool GetImgScatterEd() => m_spiImgScatter != null;
    public bool GetImgBonusEd() => m_spiImgBonus != null;
    public Skeleton GetImgBonus() => m_spiImgBonus;
    public CascadeNumber GetImgBonusText() => m_multipleNum;

    public void AddImgScatter(Skeleton scatter)
    {
        m_spiImgScatter = scatter;
        Object.Active = false;
    }

    public void AddImgBonus(Skeleton orb)
    {
        m_spiImgBonus = orb;
        Object.Active = false;
    }

    public void AddImgBonusText(CascadeNumber number)
    {
        m_multipleNum = number;
        number.SetMultipleNum($"{m_iImgTextNum}{TimesSign}");
        number.Object.LocalScale = m_textImgText.Object.LocalScale;
        number.Object.Position = m_textImgText.Object.Position;
        m_textImgText.Object.Active = false;
    }

    public void ClearImgScatter() => Drop(ref m_spiImgScatter);

    /// <summary>Removes the animated orb. The label is shown again, unless its number has flown away.</summary>
    public void ClearImgBonus()
    {
        Drop(ref m_spiImgBonus);
        if (m_multipleNum == null)
            return;
        m_textImgText.Object.Active = m_multipleNum.Object.Active;
        m_multipleNum.ResetAni();
        m_multipleNum.Object.Active = false;
        m_multipleNum = null;
    }

    /// <summary>Clears the cell and removes its animations.</summary>
    public override void ClearInfo()
    {
        ClearImgBonus();
        ClearImgScatter();
        base.ClearInfo();
    }

    /// <summary>Moves the animated scatter or orb to the cell's present position.</summary>
    public void SetPosByReference1()
    {
        if (m_spiImgScatter != null)
            m_spiImgScatter.Object.Position = Object.Position;
        if (m_spiImgBonus != null)
            m_spiImgBonus.Object.Position = Object.Position;
    }

    /// <summary>Moves the orb's number to the present position of the cell's label.</summary>
    public void SetPosByReference2()
    {
        if (m_multipleNum != null)
            m_multipleNum.Object.Position = m_textImgText.Object.Position;
    }

    /// <summary>Shows a sprite of the loaded atlases at its native size. False when there is none of that name.</summary>
    protected bool TryShow([ContentName("sprite")] string spriteName)
    {
        var sprite = UISpriteAtlas.GetSprite(spriteName);
        if (sprite == null)
            return false;
        m_imgIcon.Sprite = sprite;
        m_imgIcon.SetNativeSize();
        return true;
    }

    void Drop(ref Skeleton overlay)
    {
        if (overlay == null)
            return;
        Object.Active = true;
        overlay.Object.Active = false;
        overlay = null;
    }
}
