/*
 * Keeps developer controls alive between frames for scripts that ask for them anew each frame.
 * Button, Label and Scroll all go through Take, which finds the Item for a kind and position in
 * the shared items table, or builds one on the shared canvas, then refreshes its place, text and
 * frame stamp. Step deletes the Items whose stamp is too old, so it has to run once a frame for
 * abandoned controls to disappear.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Immediate-mode controls for developers, above everything else. They exist as long as a script calls for them each frame,
/// in real pixels from the screen's top left corner: <c>if (Overlay.Button(10, 0, 150, 60, "Open")) …</c>
/// </summary>
public static class Overlay
{
    const int TextSize = 20;
    static readonly Color textColor = new(1, 1, 0), background = new(0, 0, 0, 0.45f);

    sealed class Item
    {
        public SceneObject Object;
        public Text Text;
        public bool Clicked;
        public int UsedIn;
    }

    /// <summary>
    /// The position is part of the key, so a control that moves is built anew, and two labels at
    /// one position share an Item and show the text of the later call.
    /// </summary>
    static readonly Dictionary<(string Kind, float X, float Y), Item> items = [];
    static Canvas canvas;

    /// <summary>Shows a button; true in the frame after the button was clicked.</summary>
    public static bool Button(float x, float y, float width, float height, string text)
    {
        // The caption is in the kind, so a button whose text changes becomes a new object, and a
        // click not yet read is lost with the old one.
        var item = Take("button " + text, x, y, width, height, text, AddButton);
        var clicked = item.Clicked;
        item.Clicked = false;
        return clicked;

        static void AddButton(Item made) => made.Object.Add<Button>().Click.Add(() => made.Clicked = true);
    }

    public static void Label(float x, float y, float width, float height, string text) =>
        Take("label", x, y, width, height, text, _ => { });

    /// <summary>A long text in a box that scrolls.</summary>
    public static void Scroll(float x, float y, float width, float height, string text)
    {
        Take("scroll", x, y, width, height, text, made =>
        {
            made.Object.Add<Mask>();
            made.Text.Align = Align.UpperLeft;
            made.Text.Wrap = true;
            made.Text.Rich = false;
            var place = made.Text.Object;
            var fit = made.Text.Object.Add<Fit>();
            // Spans the full width of the box from its top edge; with the pivot at the top, a
            // change in height moves the lower edge only.
            place.AnchorMin = new Vector2(0, 1);
            place.AnchorMax = Vector2.One;
            place.Pivot = new Vector2(0.5f, 1);
            place.SizeDelta = place.AnchoredPosition = Vector2.Zero;
            fit.Apply();
            made.Object.Add<ScrollView>().Content = place;
        });
    }

    /// <summary>Destroys the controls that were not called for in the last frame.</summary>
    internal static void Step()
    {
        if (items.Count == 0)
            return;
        canvas.Reference = new Vector2(Screen.Width, Screen.Height);
        foreach (var (key, item) in items)
        {
            // A control used in frame 9 survives the Step of frame 10 and goes in frame 11, so
            // Step may run before or after the scripts.
            if (item.Object != null && item.UsedIn >= Time.Frame - 1)
                continue;
            if (item.Object != null)
                item.Object.Destroy();
            items.Remove(key);
        }
    }

    static Item Take(string kind, float x, float y, float width, float height, string text, Action<Item> make)
    {
        if (!items.TryGetValue((kind, x, y), out var item) || item.Object == null)
        {
            item = items[(kind, x, y)] = Make(kind);
            Place(item.Object, x, y, width, height);
            make(item);
        }
        item.UsedIn = Time.Frame;
        Place(item.Object, x, y, width, height);
        item.Text.Text = text;
        return item;
    }

    static void Place(SceneObject o, float x, float y, float width, float height)
    {
        o.Size = new Vector2(width, height);
        // Up is positive here, so a y of 150 pixels down becomes -150.
        o.AnchoredPosition = new Vector2(x, -y);
    }

    static Item Make(string kind)
    {
        if (canvas == null)
        {
            canvas = new SceneObject("Overlay") { Stays = true }.Add<Canvas>();
            canvas.Order = int.MaxValue;
            canvas.Reference = new Vector2(Screen.Width, Screen.Height);
        }
        var box = new SceneObject(kind, canvas.Object) { AnchorMin = Vector2.UnitY, AnchorMax = Vector2.UnitY, Pivot = Vector2.UnitY };
        box.Add<Image>().Color = background;
        var label = new SceneObject("Text", box);
        label.Fill();
        var text = label.Add<Text>();
        text.FontSize = TextSize;
        text.Color = textColor;
        text.BestFit = kind.StartsWith("button", StringComparison.Ordinal);
        return new Item { Object = box, Text = text };
    }
}
