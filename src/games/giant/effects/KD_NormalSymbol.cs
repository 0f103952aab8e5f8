namespace Giant;

/// <summary>A winning letter or number: its picture, with a light of its own shape.</summary>
public class KD_NormalSymbol : Script
{
    public Image m_sprIcon;

    /// <summary>For A, K, Q, J, ten and nine.</summary>
    public SceneObject[] m_szIconLight = [];

    public void SetSymbolImg(int iIconId)
    {
        m_sprIcon.Sprite = LineTableItem.Current.GetSprite(iIconId);
        m_sprIcon.SetNativeSize();
        var light = (IconId)iIconId is >= IconId.Nine and <= IconId.K ? (int)IconId.K + 1 - iIconId : 0;
        for (var i = 0; i < m_szIconLight.Length; i++)
            m_szIconLight[i].Active = i == light;
    }
}
