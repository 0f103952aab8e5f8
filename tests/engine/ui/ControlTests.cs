/*
 * Checks buttons, toggles, sliders, scroll views and input fields by working them as a player
 * would. Hand sends presses, moves and keys, with positions counted from the middle of the canvas,
 * and the handlers write what they are told into the list heard, which the tests compare in order.
 * Frames lets time pass for what is animated, such as coasting or a shrinking button. The last
 * test covers handlers that are named in a layout and have to survive a copy.
 */
using System.Numerics;

namespace Engine.Tests;

public class ControlTests : EngineTest
{
    readonly List<string> heard = [];

    /// <summary>
    /// xUnit makes a new instance for each test case, which also empties heard; the pointer's state
    /// is shared and has to be cleared here.
    /// </summary>
    public ControlTests() => PointerInput.Reset();

    [Fact]
    public void AButtonCallsItsHandlersInOrderAndTwiceWhatWasAddedTwice()
    {
        var button = Ui.Put<Image>(Ui.Canvas(), "ok", 0, 0, 100, 50).Object.Add<Button>();
        Action a = () => heard.Add("a");
        button.Click.Add(a);
        button.Click.Add(() => heard.Add("b"));
        button.Click.Add(a);
        Hand.Tap(0, 0);
        Assert.Equal(["a", "b", "a"], heard);
        button.Interactable = false;
        Hand.Tap(0, 0);
        button.Interactable = true;
        // A press inside and a release outside, beyond the button's half width of 50, is no click.
        // Together with the tap on the disabled button this leaves the count at 3.
        Hand.Press(0, 0);
        Hand.Release(200, 0);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void APressedButtonIsDrawnSmallerWithoutChangingItsScale()
    {
        var button = Ui.Put<Image>(Ui.Canvas(), "ok", 0, 0, 100, 50).Object.Add<Button>();
        Ui.Put<Image>(button, "icon", 40, 0, 10, 10);
        Hand.Press(0, 0);
        Frames(10);
        // Everything shrinks to 0.94 around the button's middle: 50 becomes 47, and the icon's
        // edges at 35 and 45 become 32.9 and 42.3. LocalScale stays at one, so the shrinking
        // exists only in the drawing.
        Assert.Equal(["-47,-23.5..47,23.5", "32.9,-4.7..42.3,4.7"], Ui.Quads(Ui.Picture()));
        Assert.Equal(Vector3.One, button.Object.LocalScale);
        Hand.Release(0, 0);
        Frames(20);
        Assert.Equal("-50,-25..50,25", Ui.Quads(Ui.Picture())[0]);
    }

    [Fact]
    public void AToggleRaisesChangedOnlyOnAChangeAndItsGroupKeepsOneOn()
    {
        var canvas = Ui.Canvas();
        var group = canvas.Object.Add<ToggleGroup>();
        var tabs = new Toggle[3];
        for (var i = 0; i < tabs.Length; i++)
        {
            // Made inside the loop for the handler below: a lambda that read i itself would see 3
            // in all of them.
            var name = $"{i}";
            tabs[i] = Ui.Put<Image>(canvas, name, i * 100, 0, 50, 50).Object.Add<Toggle>();
            tabs[i].Group = group;
            tabs[i].Changed.Add(on => heard.Add(name + (on ? "+" : "-")));
        }
        tabs[0].IsOn = true;
        tabs[0].IsOn = true;
        Assert.Equal(["0+"], heard);
        Hand.Tap(100, 0);
        // Tapping the selected tab again leaves it selected.
        Hand.Tap(100, 0);
        // The group turns the old tab off before the new one reports that it is on, so handlers
        // never hear of two tabs at once here.
        Assert.Equal(["0+", "0-", "1+"], heard);
        Assert.Equal([false, true, false], tabs.Select(tab => tab.IsOn));
    }

    [Fact]
    public void ASliderFollowsThePointerAndRaisesChangedOnlyOnAChange()
    {
        var slider = Ui.Put<Image>(Ui.Canvas(), "volume", 0, 0, 200, 20).Object.Add<Slider>();
        slider.Handle = Ui.Put<Image>(slider, "handle", 0, 0, 20, 20).Object;
        slider.Max = 10;
        slider.Whole = true;
        slider.Changed.Add(v => heard.Add($"{v}"));
        slider.Value = 0;
        // Setting 0 above was no change and raised nothing; 12 is held to Max and reported as 10.
        slider.Value = 12;
        Assert.Equal(["10"], heard);
        Assert.Equal(100, slider.Handle.Position.X, 0.01f);
        // A handle that is pressed at its edge doesn't jump to the pointer.
        Hand.Press(92, 0);
        Assert.Equal(10, slider.Value);
        // The press was 8 left of the handle's middle, and that distance is kept: at -8 the handle
        // stands at 0, half way, which is 5.
        Hand.Move(-8, 0);
        Assert.Equal(5, slider.Value);
        // A release moves the handle too, and a place beyond the end counts as the end.
        Hand.Release(-500, 0);
        Assert.Equal(0, slider.Value);
        // The handle is at -100 now, so this press misses it and the handle jumps to the pointer:
        // (40 + 100) / 200 * 10 = 7.
        Hand.Tap(40, 0);
        Assert.Equal(["10", "5", "0", "7"], heard);
    }

    (ScrollView View, Button Button) List(int height)
    {
        // Builds a view of 200 by 200 over content of the given height that hangs from its top
        // edge. The button is the first row, at Y from 50 to 100, so a tap at 80 hits it. Both the
        // click and the scrolling are written to heard.
        var view = Ui.Put<Image>(Ui.Canvas(), "list", 0, 0, 200, 200).Object.Add<ScrollView>();
        view.Object.Add<Mask>();
        var top = new Vector2(0.5f, 1);
        view.Content = new SceneObject("content", view.Object) { Pivot = top, AnchorMin = top, AnchorMax = top, Size = new(200, height) };
        var button = Ui.Put<Image>(view.Content, "row", 0, 0, 200, 50).Object;
        button.AnchorMin = button.AnchorMax = button.Pivot = top;
        button.AnchoredPosition = Vector2.Zero;
        button.Add<Button>().Click.Add(() => heard.Add("click"));
        view.Changed.Add(p => heard.Add("moved"));
        Frames();
        return (view, button.Get<Button>());
    }

    [Fact]
    public void AScrollViewTakesTheDragFromTheButtonUnderTheFinger()
    {
        var (view, _) = List(1000);
        Assert.Equal(1, view.Position.Y);
        Hand.Tap(0, 80);
        Assert.Equal(["click"], heard);
        Hand.Press(0, 80);
        Hand.Move(0, 90);
        Hand.Move(0, 100);
        Hand.Release(0, 100);
        // The row travels with the finger, so the release would count as a click if the drag
        // hadn't taken the press away. The first entry is skipped because it comes from the tap
        // above.
        Assert.DoesNotContain("click", heard.Skip(1));
        Assert.Contains("moved", heard);
    }

    [Fact]
    public void AScrollViewCoastsStopsAndSpringsBack()
    {
        var (view, _) = List(1000);
        // When the list is dragged beyond its top, it follows less and less, and then moves back.
        Hand.Press(0, 0);
        for (var y = 0; y >= -90; y -= 10)
            Hand.Move(0, y);
        // The finger went 90 down, but beyond the edge the content follows only in part.
        Assert.InRange(view.Content.AnchoredPosition.Y, -60, -20);
        Hand.Release(0, -90);
        Frames(60);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.1f);
        // After a fast drag the list goes on scrolling, until a press stops it.
        Hand.Press(0, -90);
        for (var y = -90; y <= 0; y += 15)
            Hand.Move(0, y);
        Hand.Release(0, 0);
        var left = view.Content.AnchoredPosition.Y;
        Frames(10);
        // Y grows as the list scrolls on. More than 50 in ten frames after the release can come
        // only from the speed of the drag.
        Assert.True(view.Content.AnchoredPosition.Y > left + 50);
        Hand.Press(0, 0);
        var stopped = view.Content.AnchoredPosition.Y;
        Frames(10);
        Assert.Equal(stopped, view.Content.AnchoredPosition.Y);
        Hand.Release(0, 0);
        view.Position = Vector2.Zero;
        // Position 0 is the bottom: content of 1000 less a view of 200 leaves 800 to scroll.
        Assert.Equal((800, 0), (view.Content.AnchoredPosition.Y, view.Position.Y));
        // The wheel takes screen pixels, not Hand's coordinates: 640, 360 is the middle of a
        // screen of 1280 by 720. A positive step scrolls back towards the top.
        PointerInput.Wheel(new Vector2(640, 360), new Vector2(0, 2));
        Frames(60);
        Assert.Equal(800 - 2 * view.WheelStep, view.Content.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void AListThatFitsStandsAtItsTopAndDoesNotScroll()
    {
        var (view, _) = List(100);
        Hand.Press(0, 0);
        Hand.Move(0, 50);
        Hand.Release(0, 50);
        Frames(60);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.1f);
        // With nothing to scroll the position reads 0, though the list stands at its top, which is
        // 1 in a longer list.
        Assert.Equal(Vector2.Zero, view.Position);
    }

    [Fact]
    public void AnInputFieldEditsWhatIsTyped()
    {
        var canvas = Ui.Canvas();
        var field = Ui.Put<Image>(canvas, "name", 0, 0, 200, 40).Object.Add<InputField>();
        field.Label = Ui.Put<Text>(field, "label", 0, 0, 180, 40);
        field.Label.FontSize = 10;
        field.Label.Align = Align.Left;
        field.Limit = 8;
        field.Finished.Add(t => heard.Add(t));
        // Typed before the field is selected, so it must not arrive.
        Hand.Type("lost");
        Hand.Tap(0, 0);
        Assert.True(Selection.TakesText);
        Hand.Type("金币ab");
        Hand.Key(Key.Backspace);
        Hand.Key(Key.Home);
        Hand.Type("<b>");
        Assert.Equal("<b>金币a", field.Text);
        Assert.Equal("<b>金币a", field.Label.Text);
        // Six cells for six characters: the label shows what looks like a tag as plain letters.
        Assert.Equal(6, field.Label.Cells.Length);
        Hand.Key(Key.Control, Key.A);
        Hand.Key(Key.Control, Key.X);
        Assert.Equal("", field.Text);
        Hand.Key(Key.Control, Key.V);
        // Pasting gave back six characters, so the limit of 8 leaves room for only two of these
        // five.
        Hand.Type("12345");
        Assert.Equal("<b>金币a12", field.Text);
        // Tapped beside the second letter.
        Frames(30);
        Hand.Tap(-77, 0);
        // The label's left edge is at -90, so the tap 13 to its right set the caret behind the
        // second letter, and Delete removes the third, the closing bracket.
        Hand.Key(Key.Delete);
        Assert.Equal("<b金币a12", field.Text);
        // A tap outside the field ends the editing, and only this raises Finished.
        Hand.Tap(0, 300);
        Assert.Equal(["<b金币a12"], heard);
        Hand.Type("lost");
        Assert.Equal("<b金币a12", field.Text);
    }

    /// <summary>
    /// Characters that don't fit are dropped one by one and the rest is kept. A number takes one
    /// point and no minus after its first digit, and a Chinese character counts as a letter.
    /// </summary>
    [Theory]
    [InlineData(Accepts.Digits, "a1-2.3", "123")]
    [InlineData(Accepts.Number, "1-2.3.4", "12.34")]
    [InlineData(Accepts.LettersAndDigits, "a_b 1金", "ab1金")]
    public void AnInputFieldTakesOnlyWhatItAccepts(Accepts accepts, string typed, string kept)
    {
        var field = Ui.Put<Image>(Ui.Canvas(), "name", 0, 0, 200, 40).Object.Add<InputField>();
        field.Accepts = accepts;
        Hand.Tap(0, 0);
        Hand.Type(typed);
        Assert.Equal(kept, field.Text);
    }

    [Fact]
    public void APasswordShowsDotsAndTheEndOfALongOne()
    {
        var field = Ui.Put<Image>(Ui.Canvas(), "pass", 0, 0, 200, 40).Object.Add<InputField>();
        field.Label = Ui.Put<Text>(field, "label", 0, 0, 60, 40);
        field.Label.FontSize = 10;
        field.Password = true;
        Hand.Tap(0, 0);
        Hand.Type("secret");
        Assert.Equal("••••••", field.Label.Text);
        Hand.Type("secret");
        // Only ten of the twelve dots fit into the label's width of 60; the text itself stays
        // whole.
        Assert.Equal(10, field.Label.Text.Length);
        Assert.Equal("secretsecret", field.Text);
    }

    /// <summary>
    /// The layout below calls these methods by name, with the arguments as text, so renaming one
    /// breaks the layout and not the build. Pick(3) leaves out the colour and gets the default,
    /// red.
    /// </summary>
    public class Menu : Script
    {
        public readonly List<string> Heard = [];
        void Close() => Heard.Add("close");
        void Pick(int number, string color = "red") => Heard.Add($"pick {number} {color}");
    }

    [Fact]
    public void ACopyKeepsHandlersFromTheLayoutAndNotThoseOfTheGame()
    {
        var canvas = Ui.Canvas();
        var template = Layout.Build(NodeXml.Parse("""
            <Menu size="400x400">
              <Image name="ok" size="100x100"><with><Button click="Close; Pick(3); Pick(4, blue)" /></with></Image>
              <Image name="on" size="100x100"><with><Toggle changed="Close" ison="true" onmark="../mark" /></with></Image>
              <Object name="mark" active="false" />
            </Menu>
            """));
        template.Child("ok").Get<Button>().Click.Add(() => heard.Add("lost"));
        var copy = template.Copy(canvas.Object);
        copy.Active = true;
        // The toggle lies in the same place as the button and comes after it, so it would take the
        // tap.
        copy.Child("on").Active = false;
        Hand.Tap(0, 0);
        // A single close, from the click: neither the layout's ison nor the copying raised the
        // toggle's Changed.
        Assert.Equal(["close", "pick 3 red", "pick 4 blue"], copy.Get<Menu>().Heard);
        // The copy's handlers must call the Menu in the copy, not the one in the template.
        Assert.Empty(template.Get<Menu>().Heard);
        Assert.Empty(heard);
        // The layout has the mark inactive; it is on because the copied toggle, which is on, found
        // the mark of its own tree.
        Assert.True(copy.Child("mark").Active);
    }
}
