using System.Numerics;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using static S_GameDefine;

namespace Slot_Base;

/// <summary>
/// One reel. Its icons fall in steps and return to the top. When it is told to stop, it shows the result from the bottom row up,
/// moves a little too far and springs back.
/// </summary>
public abstract class LineRoller : Script
{
    /// <summary>The name of the message that is sent when a reel has stopped. It contains the column.</summary>
    public const string RollStop = "RollStop";

    const float ReboundSpeed = 12;

    /// <summary>The icons in the order in which they fall. At first this is the spare icon, followed by the rows from the top.</summary>
    protected LineIcon[] m_szColIcon;

    /// <summary>For each row, the icon that showed it at the last stop.</summary>
    protected LineIcon[] m_szResIcon;
    protected int m_iColOrder;

    /// <summary>The number of rows that still need an icon.</summary>
    int m_iResultNum;
    S_RollerState m_rollerState;
    LineReelSetup setup;

    float BottomY => m_szResIcon[^1].Object.LocalPosition.Y;

    /// <summary>Initialises the reel, which shows the player's board.</summary>
    public virtual void InitRoller(int iColOrder)
    {
        setup = LineTableItem.Current.Reels;
        m_iColOrder = iColOrder;
        m_szColIcon = [.. Object.GetAllBelow<LineIcon>(true)];
        m_szResIcon = new LineIcon[setup.Rows];
        MakeSpare(m_szColIcon[0]);
        for (var row = 0; row < setup.Rows; row++)
            SetResultIcon(m_szColIcon[row + 1], GetResultIndex(row));
    }

    public void StartRoll()
    {
        m_iResultNum = setup.Rows;
        m_rollerState = S_RollerState.ROLLING;
    }

    public void StopRoll()
    {
        if (GetStateIsRolling())
            m_rollerState = S_RollerState.STOPPING;
    }

    public bool GetStateIsRolling() => m_rollerState == S_RollerState.ROLLING;

    /// <summary>The index of a row's cell on the board.</summary>
    public int GetResultIndex(int iIconIndex) => iIconIndex + m_iColOrder * setup.Rows;

    /// <summary>Moves the reel by one step.</summary>
    public void Roll()
    {
        switch (m_rollerState)
        {
            case S_RollerState.ROLLING:
                foreach (var icon in m_szColIcon)
                    icon.Object.Active = true;
                FallAndWrap();
                break;
            case S_RollerState.STOPPING:
                FallAndWrap();
                break;
            case S_RollerState.OUTBOUND:
                Shift(-setup.Speed);
                if (BottomY <= setup.OvershootY)
                    m_rollerState = S_RollerState.REBOUND;
                break;
            case S_RollerState.REBOUND:
                Rebound();
                break;
            case S_RollerState.STOPPED:
                Rest();
                break;
        }
    }

    public void SetRandomIcon(LineIcon icon) => icon.SetIcon(LineTableItem.Current.GetRandomId(m_iColOrder));

    /// <summary>Assigns a cell of the board to the icon.</summary>
    public virtual void SetResultIcon(LineIcon icon, int iIndex)
    {
        var player = LinePlayerNode.Current;
        icon.SetIcon(player.m_szResult[iIndex]);
        m_szResIcon[iIndex % setup.Rows] = player.m_szResultIcon[iIndex] = icon;
    }

    /// <summary>If the cell has an activity coin, sends the message that creates it on the icon. This happens once.</summary>
    public void SetActiveFlag(int iIndex)
    {
        var coins = LinePlayerNode.Current.m_szActCoinPos;
        if (coins[iIndex] != 1)
            return;
        coins[iIndex] = 0;
        InsideMsgUtil.SendInsideMsg(ATTACHACTCOIN, iIndex);
    }

    /// <summary>Called for each row from the top, before the message that the reel has stopped.</summary>
    protected virtual void OnRowRests(int row) { }

    void FallAndWrap()
    {
        Shift(-setup.Speed);
        for (var i = 0; i < m_szColIcon.Length; i++)
        {
            var icon = m_szColIcon[i];
            if (icon.Object.LocalPosition.Y > setup.WrapY)
                continue;
            var topmost = m_szColIcon[(i + 1) % m_szColIcon.Length];
            icon.Object.LocalPosition = topmost.Object.LocalPosition + Vector3.UnitY * setup.Space;
            if (GetStateIsRolling())
                SetRandomIcon(icon);
            else
                PlaceNextRow(icon);
        }
    }

    void PlaceNextRow(LineIcon icon)
    {
        if (--m_iResultNum < 0)
        {
            MakeSpare(icon);
            m_rollerState = S_RollerState.OUTBOUND;
            return;
        }
        var cell = GetResultIndex(m_iResultNum);
        SetResultIcon(icon, cell);
        SetActiveFlag(cell);
    }

    void MakeSpare(LineIcon icon)
    {
        SetRandomIcon(icon);
        icon.Object.Active = false;
    }

    void Rebound()
    {
        var missing = setup.RestY - BottomY;
        Shift(Math.Min(missing, ReboundSpeed));
        if (missing >= ReboundSpeed)
            return;
        m_rollerState = S_RollerState.STOPPED;
        SoundFactory_Sonavex.GetInstance().PlayEffectSound(setup.StopSound);
    }

    void Rest()
    {
        m_rollerState = S_RollerState.NORMAL;
        for (var row = 0; row < setup.Rows; row++)
        {
            m_szResIcon[row].Object.MoveLast();
            OnRowRests(row);
        }
        InsideMsgUtil.SendInsideMsg(RollStop, m_iColOrder);
    }

    void Shift(float up)
    {
        foreach (var icon in m_szColIcon)
            icon.Object.LocalPosition += Vector3.UnitY * up;
    }
}
