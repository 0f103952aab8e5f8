/*
 * Writes a hit's damage with a leading minus, then activates the object and plays its clip.
 */
namespace PelmaRosk;

/// <summary>One floating damage number.</summary>
public class YR_MonsterHarm : Script
{
    public ClipPlayer m_animHarm;
    public Text m_textNum;

    public void SetHarmNum(int value) => m_textNum.Text = $"-{value}";

    public void PlayHarmAnim()
    {
        Object.Active = true;
        m_animHarm.Play("YR_Eff_HarmNum");
    }
}
