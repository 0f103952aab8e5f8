/*
 * Tests the message box through the shared `CMsgBox` facade with a real `MsgBoxPanel` behind it.
 * The constructor builds the panel's objects by hand and hands the panel to the facade. The tests
 * then open boxes with `Show`, move time on with `Loop.Step` or raise a click, and read labels and
 * visibility from the panel. The facade is one shared object, so each test plugs in its own panel.
 */
using System.Numerics;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using ProjectBase.Common;

namespace Framework.Tests.Data;

public sealed class MsgBoxTests : IDisposable
{
    readonly MsgBoxPanel panel;
    readonly CMsgBox facade = CMsgBox.ShareMsgBox();
    readonly List<string> heard = [];

    public MsgBoxTests()
    {
        Loop.End();
        // The panel's fields are filled between `Begin` and `Enter`, so it is complete when its
        // object enters the scene.
        var root = SceneObject.Begin("MsgBox");
        panel = root.Add<MsgBoxPanel>();
        panel.objMsg = new SceneObject("Msg", root);
        panel.objTips = new SceneObject("Tips", root);
        panel.msgLabel = new SceneObject("Label", panel.objMsg).Add<Text>();
        panel.tipsLabel = new SceneObject("Label", panel.objTips).Add<Text>();
        panel.confirmBtn = new SceneObject("Confirm", panel.objMsg).Add<Button>();
        panel.cancelBtn = new SceneObject("Cancel", panel.objMsg).Add<Button>();
        panel.closeBtn = new SceneObject("Close", panel.objMsg).Add<Button>();
        root.Enter(null);
        facade.ImpMsgBox(panel);
        // Starts the test with no box open, whatever the shared facade did before.
        facade.CloseDialog();
    }

    public void Dispose() => Loop.End();

    [Theory]
    [InlineData(MsgBoxType.MESSAGE_ASK, false, "message confirm cancel", -120)]
    [InlineData(MsgBoxType.MESSAGE_ASK, true, "message confirm close", 0)]
    [InlineData(MsgBoxType.MESSAGE_WORNING, true, "message confirm", 0)]
    [InlineData(MsgBoxType.MESSAGE_TIP, false, "tips", 0)]
    public void EachKindHasItsButtons(MsgBoxType type, bool withClose, string shown, int confirmAt)
    {
        facade.Show("Hello", type, null, null, withClose);
        (string Name, SceneObject Object)[] parts =
            [("message", panel.objMsg), ("tips", panel.objTips), ("confirm", panel.confirmBtn.Object),
                ("cancel", panel.cancelBtn.Object), ("close", panel.closeBtn.Object)];
        Assert.Equal(shown, string.Join(" ", parts.Where(p => p.Object.ActiveInTree).Select(p => p.Name)));
        // Joining both labels also proves that the unused one is empty; leftover text would make
        // the result longer.
        Assert.Equal("Hello", panel.msgLabel.Text + panel.tipsLabel.Text);
        // The confirm button moves left to -120 to make room for cancel and stands in the middle
        // otherwise. A close button takes the place of cancel and does not shift it.
        Assert.Equal(new Vector3(confirmAt, -100, 0), panel.confirmBtn.Object.LocalPosition);
    }

    [Theory]
    // A countdown of n ends n - 1 seconds after it began, with the step that would show 1.
    [InlineData(MsgBoxType.MESSAGE_TIP_TIMER, "wait(3) wait(2) [done]")]
    [InlineData(MsgBoxType.MESSAGE_ASK_TIMER, "ask ask [done]")]
    [InlineData(MsgBoxType.MESSAGE_TIP_ANI, "wait. wait.. wait... wait.")]
    public void TimedBoxesCountAndConfirm(MsgBoxType type, string expected)
    {
        // The comparison relies on the order of the enum: the tip kinds stand at or after
        // `MESSAGE_TIP`, the ask kinds before it.
        facade.Show(type >= MsgBoxType.MESSAGE_TIP ? "wait" : "ask", type, () => heard.Add("[done]"), null, false, 3);
        var seen = new List<string>();
        for (var second = 0; second < 4; second++)
        {
            // The text is sampled at the start of each second. With 3 this sees "wait(3)" and
            // "wait(2)"; by the third sample the box is hidden and adds nothing. The animated tip
            // does not end in this time, and its dots start again after three.
            if (panel.IsVisible())
                seen.Add(panel.tipsLabel.Text + panel.msgLabel.Text);
            for (var i = 0; i < 10; i++)
                Loop.Step(0.1f);
        }
        Assert.Equal(expected, string.Join(" ", seen.Concat(heard)));
    }

    [Fact]
    public void ABoxThatAHandlerOpensStays()
    {
        facade.Show("first", MsgBoxType.MESSAGE_WORNING, () => facade.Show("second", MsgBoxType.MESSAGE_WORNING));
        panel.confirmBtn.Click.Raise();
        Assert.Equal((true, "second"), (panel.IsVisible(), panel.msgLabel.Text));

        // A timed box runs its handler before it hides, and must not take the new one along.
        facade.Show("third", MsgBoxType.MESSAGE_ASK_TIMER, () => facade.Show("fourth", MsgBoxType.MESSAGE_TIP), null, false, 1);
        // No step is needed before this check: a countdown of 1 has no seconds to wait, so the
        // handler has run by the time `Show` returns.
        Assert.Equal((true, "fourth"), (panel.IsVisible(), panel.tipsLabel.Text));

        // The old countdown must not go on in the new box either.
        facade.Show("fifth", MsgBoxType.MESSAGE_ASK_TIMER,
            () => facade.Show("sixth", MsgBoxType.MESSAGE_TIP_TIMER, null, null, false, 5), null, false, 1);
        // 21 steps of 0.1 go just past two seconds, which takes the new countdown from 5 to 3. A
        // surviving old one would disturb that number.
        for (var i = 0; i < 21; i++)
            Loop.Step(0.1f);
        Assert.Equal("sixth(3)", panel.tipsLabel.Text);
    }

    [Fact]
    public void ADestroyedPanelIsIgnored()
    {
        // The facade still holds the destroyed panel, so the two calls below must pass without an
        // exception.
        panel.Object.DestroyNow();
        facade.Show("anyone?", MsgBoxType.MESSAGE_ASK);
        facade.CloseDialog();
        Assert.Throws<InvalidOperationException>(() => new CMsgBox());
    }
}
