/*
 * Checks that confirming the form copies its three texts to the static values of FallingReel and
 * closes the editor.
 */
using Slot_Base;

namespace Slot.Tests;

public sealed class ReelSpeedOverlayTests : PanelTest
{
    [Fact]
    public void TheFormTakesNumbersAndClosesWithoutTakingWhatIsNone()
    {
        var before = (FallingReel.m_strA, FallingReel.m_strB, FallingReel.m_strC);
        var form = Build<ReelSpeedOverlay>();
        form.Open();
        Assert.True(form.m_objEditor.Active);
        (form.m_strA.Text, form.m_strB.Text, form.m_strC.Text) = ("12.5", "fast", "-3");
        form.Confirm();
        // The result is kept and the statics are put back before the asserts, so a failure leaves
        // no changed values behind.
        var after = (FallingReel.m_strA, FallingReel.m_strB, FallingReel.m_strC);
        (FallingReel.m_strA, FallingReel.m_strB, FallingReel.m_strC) = before;
        // "fast" is no number, so the second value stays as it was.
        Assert.Equal((12.5f, before.m_strB, -3), after);
        Assert.False(form.m_objEditor.Active);
    }
}
