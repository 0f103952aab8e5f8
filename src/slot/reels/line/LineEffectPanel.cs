using System.Numerics;
using MobrixCommon.Util;

namespace Slot_Base;

/// <summary>
/// Shows the wins of a line slot: first all winning cells at once, and later, while no spin is running, one line after the other.
/// </summary>
public abstract class LineEffectPanel : SlotGameEffectPanel
{
    const float LineSeconds = 2;
    const int Endless = -1;

    int m_iPlayLineIndex;
    float m_fPlayNextLineCd;

    /// <summary>How many more times lines are shown.</summary>
    int m_iPlayLineTimes;

    protected abstract Slot_Base_GameRule Rule { get; }

    protected bool HasLines => Rule.m_listNewPrizeLines.Count > 0;

    /// <summary>Shows the marked cells as winning, and no others.</summary>
    protected abstract void ShowLine(int[] cellFlags);

    /// <summary>Shows the lines one after the other until the next spin.</summary>
    public void PlayLineLoop() => ArmLines(0, Endless);

    /// <summary>Shows all winning cells once. The last entry of the list contains them.</summary>
    protected void PlayAllLinesOnce() => ArmLines(Rule.m_listNewPrizeLines.Count - 1, 1);

    protected void StopLines() => m_iPlayLineTimes = 0;

    void ArmLines(int first, int times)
    {
        if (HasLines)
        {
            m_iPlayLineIndex = first;
            m_iPlayLineTimes = times;
            m_fPlayNextLineCd = 0;
        }
    }

    /// <summary>Continues to show lines. The game must call this every frame.</summary>
    protected void PlayLine()
    {
        if (m_iPlayLineTimes == 0)
            return;
        m_fPlayNextLineCd -= Time.Delta;
        if (m_fPlayNextLineCd > 0)
            return;
        m_fPlayNextLineCd = LineSeconds;
        if (m_iPlayLineTimes > 0)
            m_iPlayLineTimes--;

        var lines = Rule.m_listNewPrizeLines;
        if (m_iPlayLineIndex >= lines.Count)
        {
            Log.Error($"SetLineOrder out range:{m_iPlayLineIndex}");
            return;
        }
        var line = lines[m_iPlayLineIndex];
        ShowLine(line.szPosFlags);
        if (line.iItemId != Slot_Base_PrizeLine.Summary)
        {
            Slot_Base_PlayWinInfo.GetInstance().CalWayGameWinData(line, 0, LineTableItem.Current.Reels.SpriteName);
            InsideMsgUtil.SendInsideMsg(S_GameDefine.PLAYWININFO, null);
        }
        if (++m_iPlayLineIndex >= lines.Count - 1)
            m_iPlayLineIndex = 0;
    }

    /// <summary>
    /// Shows the banner for five of a kind or, without one, waits while the lines are shown. Then it checks for a big win.
    /// </summary>
    public void CheckFiveOfKind(SceneObject banner, float bannerSeconds, float secondsWithoutLines)
    {
        if (Rule.JudgeHaveFiveOfAKind())
        {
            PlaySound(S_GameDefine.S_SoundClip.slot_base_5ofakind);
            banner.Active = true;
            SetNextDo(CloseFiveOfKind, bannerSeconds);
        }
        else if (HasLines || secondsWithoutLines > 0)
            SetNextDo(CheckFiveOfAKindEnd, HasLines ? LineSeconds : secondsWithoutLines);
        else
            CheckFiveOfAKindEnd();

        void CloseFiveOfKind()
        {
            banner.Active = false;
            CheckFiveOfAKindEnd();
        }
    }

    void CheckFiveOfAKindEnd() => CheckPlayBigWin(LinePlayerNode.Current.m_lAllWin);

    /// <summary>Puts an activity coin on a cell's icon, with which it moves until the reels stop.</summary>
    protected void AttachActCoin(int cell, Vector2 offset)
    {
        if (m_actCoin == null)
            return;
        var icon = LinePlayerNode.Current.m_szResultIcon[cell].Object;
        var place = icon.Position + new Vector3(offset, 0);
        var coin = Pool.CreatePoolObject<Slot_Base_Eff_ActCoin>(m_actCoin.Object, place);
        coin.Object.SetParent(icon);
        coin.ResetState(ActCoinScale);
        m_listActCoin.Add(coin);
    }
}
