using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// The menu for automatic spins, which opens when the spin button is held: until the bonus, endless, or one of three numbers.
/// </summary>
public class Slot_Base_AutoSpinMenu : Script
{
    const int FirstCounted = 2, LastCounted = 4;
    const float CloseDelay = 0.1f;

    public EventTrigger[] m_btnTriggers;
    /// <summary>An optional highlight for the choice that is being pressed.</summary>
    public SceneObject m_objPress;
    protected int m_iUpCount;

    protected override void OnCreate()
    {
        for (var i = 0; i < m_btnTriggers.Length; i++)
        {
            var choice = i;
            var trigger = m_btnTriggers[i];
            if (choice is >= FirstCounted and <= LastCounted)
                trigger.Object.GetBelow<Text>(true).Text = CountOf(choice).ToString();
            trigger.Down.Add(_ => Highlight(trigger.Object));
            trigger.Click.Add(_ => Choose(choice));
        }
    }

    protected override void OnFrame()
    {
        // The first release belongs to the press that has opened the menu.
        if (PointerInput.WasReleased && ++m_iUpCount > 1)
            Later(CloseDelay, Close);
    }

    protected override void OnHide()
    {
        m_iUpCount = 0;
        if (m_objPress != null)
            m_objPress.Active = false;
    }

    static int CountOf(int choice) => choice switch
    {
        0 => Slot_Base_BottomPanel.SpinsUntilBonus,
        1 => Slot_Base_BottomPanel.EndlessSpins,
        <= LastCounted => Table.iAutoSpinTimes[LastCounted - choice],
        _ => 0,
    };

    void Highlight(SceneObject choice)
    {
        if (m_objPress == null)
            return;
        m_objPress.Active = true;
        m_objPress.Position = choice.Position;
    }

    void Choose(int choice)
    {
        PlayClick();
        Close();
        SpinChecks.RequestSpins(CountOf(choice), Player.m_lTotalBet);
    }

    void Close() => Object.Active = false;
}
