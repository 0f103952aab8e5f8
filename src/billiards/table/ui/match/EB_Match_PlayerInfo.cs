/*
 * Switches a seat between taken, with head and name, and empty, with a placeholder head and the
 * rolling effect. SetPlayerInfo and ClearPlayerInfo both go through SetTaken, which keeps
 * IsHavePlayer in step with what is visible.
 */
namespace Billiards;

/// <summary>A seat on the waiting screen. Heads roll through it while it is empty.</summary>
public class EB_Match_PlayerInfo : Script
{
    HeadIcon m_headIcon;
    Text m_textName;
    SceneObject m_tsHeadRolling;

    public bool IsHavePlayer { get; private set; }

    protected override void OnCreate()
    {
        m_headIcon = Object.Child("HeadIcon_Mask").Add<HeadIcon>();
        m_textName = Object.Child("TextName").Get<Text>();
        m_tsHeadRolling = Object.Child("eff_touxiang_huantu");
        Object.Child("LevelIcon").Active = false;
        ClearPlayerInfo();
    }

    public void SetPlayerInfo(CuePlayerNode playerNode)
    {
        SetTaken(true);
        TableUi.ShowPlayer(playerNode, m_headIcon, m_textName);
    }

    /// <summary>
    /// The old name stays in the hidden text until the next SetPlayerInfo writes over it.
    /// </summary>
    public void ClearPlayerInfo()
    {
        SetTaken(false);
        m_headIcon.ClearHeadIcon("8ball_game_tx_00");
    }

    void SetTaken(bool isTaken)
    {
        IsHavePlayer = m_textName.Object.Active = isTaken;
        // The rolling effect is optional; without it only the name is switched.
        if (m_tsHeadRolling != null)
            m_tsHeadRolling.Active = !isTaken;
    }
}
