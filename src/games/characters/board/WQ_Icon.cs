namespace Characters;

/// <summary>A cell that shows its symbol in the equipped character's look.</summary>
public class WQ_Icon : CascadeIcon
{
    const float CellScale = 0.67f;

    int m_iIconId, m_iBonusMultiple;

    public override void Init()
    {
        base.Init();
        Object.LocalScale = new Vector3(CellScale);
    }

    public override void SetImg(int iIconId, int iMultiple)
    {
        m_iIconId = iIconId;
        m_iBonusMultiple = iMultiple;
        SymbolPictures.Show(m_imgIcon, iIconId, iMultiple);
    }

    /// <summary>Updates the picture after another character has been equipped.</summary>
    public void ResetInfo() => SetImg(m_iIconId, m_iBonusMultiple);

    /// <summary>Gives the flying number the same looks as the number on this cell's orb.</summary>
    public void AddImgBonusTextFly(WQ_Eff_MultipleNum number)
    {
        var resting = GetImgBonusText();
        number.SetMultipleNum(resting.m_textMultipleNum.Text);
        number.Object.LocalScale = resting.Object.LocalScale;
        number.Object.Position = resting.Object.Position;
        number.Comet.Active = true;
    }
}
