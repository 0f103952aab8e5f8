/*
 * Binds one seat to its player and draws the head, the name and a row of ball images.
 * SetPlayerInfo comes first: it stores the player, shows or hides the card and empties the strip.
 * A subclass sets the strip's length through Slots and draws it in RefreshBallInfo, for which
 * ShowSprite and HideBall switch single images. Slots count from 0.
 */
using System.Numerics;

namespace Billiards;

/// <summary>A player's card above the table: head, name, and a strip of balls that each game fills in its own way.</summary>
public abstract class SeatCard : Script
{
    protected CuePlayerNode m_playerNode;
    protected Image[] m_goBallNode;

    Text m_textUserName;
    HeadIcon m_headIcon;

    protected abstract int Slots { get; }

    protected override void OnCreate()
    {
        m_textUserName = Object.Child("TextName").Get<Text>();
        m_headIcon = Object.Child("HeadIcon_Mask").Add<HeadIcon>();
        // Fixes the strip's length from Slots once. The image under Balls/Ball_1 becomes slot 0,
        // the one under Ball_2 slot 1.
        m_goBallNode = [.. Enumerable.Range(1, Slots).Select(AddSlot)];
        Object.Child("LevelIcon").Active = false;
        Object.Child("BtnHeadIcon").Get<Button>().Click.Add(OnClick_HeadIcon);
    }

    /// <summary>The card of an empty seat is hidden.</summary>
    public void SetPlayerInfo(int iLocalTablePos)
    {
        m_playerNode = TableUi.Player(iLocalTablePos);
        Object.Active = m_playerNode != null;
        if (m_playerNode == null)
            return;
        RefreshInfo(m_playerNode);
        ClearAllBallInfo();
    }

    public void RefreshInfo(CuePlayerNode playerNode) => TableUi.ShowPlayer(playerNode, m_headIcon, m_textUserName);

    public abstract void RefreshBallInfo();

    /// <summary>
    /// An index outside the strip is ignored.
    /// </summary>
    public void HideBall(int iIndex)
    {
        if (IsSlot(iIndex))
            m_goBallNode[iIndex].Object.Active = false;
    }

    public void ClearAllBallInfo()
    {
        for (var slot = 0; slot < Slots; slot++)
            HideBall(slot);
    }

    public Vector3 GetHeadPos() => m_headIcon.Object.Position;

    protected bool IsSlot(int index) => index >= 0 && index < Slots;

    /// <summary>
    /// Unlike HideBall this doesn't check the slot: one outside 0 to Slots - 1 throws, so test
    /// IsSlot where the index may be out of range.
    /// </summary>
    protected Image ShowSprite(int slot, string sprite)
    {
        var ball = m_goBallNode[slot];
        ball.Object.Active = true;
        CommonMethod.ChangeSpriteFromAssets(ball, sprite, true);
        return ball;
    }

    Image AddSlot(int number)
    {
        var ball = new SceneObject("ball", Object.Child($"Balls/Ball_{number}")) { Active = false }.Add<Image>();
        ball.Touchable = false;
        return ball;
    }

    void OnClick_HeadIcon()
    {
        BLD_SoundManage.PlayBtnSound();
        CueMediator.Current.ShowPlayerDetailInfo(m_playerNode.m_iLocalTablePos);
    }
}
