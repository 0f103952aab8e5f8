/*
 * Checks which object hears a press, drag or release, and in which order. Listen attaches handlers
 * that write entries such as "knob.Down" to a shared list, and Heard returns that list as one text
 * and empties it, so each check covers what came since the last one. Hand queues input at places
 * counted from the middle of the screen and steps one frame per action. Tests that need several
 * inputs in one frame, or a place computed by a camera, call PointerInput directly.
 */
using System.Numerics;

namespace Engine.Tests;

public class PointerTests : EngineTest
{
    readonly List<string> heard = [];

    public PointerTests() => PointerInput.Reset();

    string Heard()
    {
        var all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    /// <summary>
    /// Reuses a trigger that the object already has, so handlers can be added beside existing ones.
    /// A drag also notes how far it moved in x since the last event, as in "knob.Drag197".
    /// </summary>
    void Listen(SceneObject o, params UiEvent[] kinds)
    {
        var trigger = o.GetOrAdd<EventTrigger>();
        foreach (var kind in kinds)
            trigger.On(kind).Add(data => heard.Add($"{o.Name}.{kind}{(kind == UiEvent.Drag ? data.Delta.X : "")}"));
    }

    [Fact]
    public void APressHitsTheTopmostTouchableGraphicAndBubblesUp()
    {
        var canvas = Ui.Canvas("low");
        var panel = Ui.Put<Image>(canvas, "panel", 0, 0, 200, 200).Object;
        var label = Ui.Put<Image>(panel, "label", 0, 0, 100, 100);
        Listen(panel, UiEvent.Down, UiEvent.Click);
        var cover = Ui.Put<Image>(Ui.Canvas("high", 5), "cover", 0, 0, 50, 50);

        // The cover has no handlers and still swallows the press, because it is touchable and lies
        // on the higher canvas.
        Hand.Tap(0, 0);
        Assert.Equal("", Heard());
        cover.Touchable = false;
        Hand.Tap(0, 0);
        Assert.Equal("panel.Down panel.Click", Heard());
        // An event trigger without handlers still keeps events from the objects above it.
        label.Object.Add<EventTrigger>();
        Hand.Tap(0, 0);
        Assert.Equal("", Heard());
        // 80 is outside the label, which ends at 50, but inside the panel, which ends at 100.
        Hand.Tap(80, 0);
        Assert.Equal("panel.Down panel.Click", Heard());
        panel.Add<CanvasGroup>().Touchable = false;
        Hand.Tap(80, 0);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void DragAndReleaseStayWithTheirObject()
    {
        var canvas = Ui.Canvas();
        var knob = Ui.Put<Image>(canvas, "knob", 0, 0, 50, 50).Object;
        var other = Ui.Put<Image>(canvas, "other", 200, 0, 50, 50).Object;
        Listen(knob, UiEvent.Down, UiEvent.BeginDrag, UiEvent.Drag, UiEvent.Up, UiEvent.Click, UiEvent.EndDrag);
        Listen(other, UiEvent.Enter, UiEvent.Up, UiEvent.Drop, UiEvent.Click);

        Hand.Press(0, 0);
        // Three pixels are a millimetre at 96 dots an inch.
        Hand.Move(2, 0);
        Assert.Equal("knob.Down", Heard());
        // Three pixels from the press the drag begins, and its first delta is 1, counted from the
        // last move at 2 and not from the press.
        Hand.Move(3, 0);
        Hand.Move(200, 0);
        Assert.Equal("knob.BeginDrag knob.Drag1 other.Enter knob.Drag197", Heard());
        Assert.True(PointerInput.IsHeld);
        // Released over other, so knob gets Up and EndDrag but no Click, while other gets Drop and
        // no Up.
        Hand.Release(200, 0);
        Assert.Equal("knob.Up other.Drop knob.EndDrag", Heard());
        Assert.True(PointerInput.WasReleased && !PointerInput.IsHeld);
        Frames();
        Assert.False(PointerInput.WasReleased);
        // A drag that ends where it began is a click too.
        Hand.Press(0, 0);
        // The release at 5 is still on the knob, which reaches to 25, so Click comes between Up
        // and EndDrag.
        Hand.Move(10, 0);
        Hand.Release(5, 0);
        Assert.EndsWith("knob.Up knob.Click knob.EndDrag", Heard());
    }

    [Fact]
    public void AReleaseGoesToWhatWasPressedNotToWhatLiesThereByThen()
    {
        var canvas = Ui.Canvas();
        var spin = Ui.Put<Image>(canvas, "spin", 0, 0, 50, 50).Object;
        var stop = Ui.Put<Image>(canvas, "stop", 0, 0, 50, 50).Object;
        stop.Active = false;
        Listen(spin, UiEvent.Down, UiEvent.Up, UiEvent.Click);
        Listen(stop, UiEvent.Down, UiEvent.Up, UiEvent.Click);
        Hand.Press(0, 0);
        // The later sibling now covers spin. The release still goes to spin as Up, but it is no
        // click, since another object lies under the pointer.
        stop.Active = true;
        Hand.Release(0, 0);
        Assert.Equal("spin.Down spin.Up", Heard());
        // A button that was hidden during the press gets no further events, and neither does the one in its place.
        stop.Active = false;
        // Waits half a second, because the place of the button just hidden takes no press until
        // then.
        Frames(30);
        Hand.Press(0, 0);
        spin.Active = false;
        stop.Active = true;
        Hand.Release(0, 0);
        Assert.Equal("spin.Down", Heard());
    }

    [Fact]
    public void AQuickTapWithinOneFrameIsNotLost()
    {
        var button = Ui.Put<Image>(Ui.Canvas(), "button", 0, 0, 50, 50).Object;
        Listen(button, UiEvent.Click);
        // Press and release arrive before the same frame, at the middle of the 1280 by 720 screen.
        // For that one frame the pointer counts as both held and released, so code that asks for
        // either notices the tap.
        PointerInput.Press(new Vector2(640, 360));
        PointerInput.Release(new Vector2(640, 360));
        Frames();
        Assert.Equal("button.Click", Heard());
        Assert.True(PointerInput.IsHeld && PointerInput.WasReleased);
        Frames();
        Assert.False(PointerInput.IsHeld);
    }

    [Fact]
    public void MaskedPartsTakeNoTouches()
    {
        var window = Ui.Put<Mask>(Ui.Canvas(), "window", 0, 0, 100, 100);
        var wide = Ui.Put<Image>(window, "wide", 0, 0, 400, 50).Object;
        Listen(wide, UiEvent.Click);
        // At 100 the wide image is hit by its own size, as it reaches to 200, but the mask ends at
        // 50.
        Hand.Tap(100, 0);
        Assert.Equal("", Heard());
        Hand.Tap(40, 0);
        Assert.Equal("wide.Click", Heard());
    }

    [Fact]
    public void TouchesGoThroughTheCanvasOwnCamera()
    {
        var camera = new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -100) }.Add<Camera>();
        var board = Ui.Canvas("Board");
        board.InWorld = true;
        board.Camera = camera;
        board.Object.Size = new Vector2(100);
        board.Object.LocalPosition = new Vector3(0, 0, 100);
        var tile = Ui.Put<Image>(board, "tile", 20, 0, 10, 10).Object;
        tile.LocalAngles = new Vector3(0, 30, 0);
        Listen(tile, UiEvent.Click);
        // A point near the corner of a tile turned by 30 degrees: the hit works only if the pixel
        // is traced back through this camera onto the tilted plane. ToLocal must then return the
        // same point, up to rounding.
        var seen = camera.ToScreen(tile, new Vector2(4, 4));
        PointerInput.Press(seen);
        PointerInput.Release(seen);
        Frames();
        Assert.Equal("tile.Click", Heard());
        Assert.True(camera.ToLocal(tile, seen, out var back));
        Assert.Equal((4, 4), (MathF.Round(back.X, 2), MathF.Round(back.Y, 2)));
    }

    [Fact]
    public void AFailingHandlerStopsNoOther()
    {
        var o = Ui.Put<Image>(Ui.Canvas(), "o", 0, 0, 50, 50).Object;
        o.Add<EventTrigger>().Click.Add(_ => throw new InvalidOperationException("broken"));
        // Added to the same trigger after the failing handler, so it is heard only if the
        // exception is caught and logged for each handler by itself.
        Listen(o, UiEvent.Click);
        Hand.Tap(0, 0);
        Assert.Equal("o.Click", Heard());
        Assert.Contains("Exception: InvalidOperationException: broken", Logged);
    }
}
