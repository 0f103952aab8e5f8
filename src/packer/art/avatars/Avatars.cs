/*
 * Keeps tables of ready-made figures and paints one of them into a square Picture. Each table
 * entry is a delegate that waits for a Face and then calls Person or Animal on it with fixed
 * colours, so nothing is drawn until a painter runs it. Avatar picks an entry by number and Hero
 * by name; both read their settings from the node, reject an unknown figure and give the Picture a
 * delegate that prepares the canvas. Figures are laid out in a box of 100 units, so the canvas has
 * to be scaled before the Face draws.
 */
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Friendly heads for players and bots, full to the edges so that any mask fits.</summary>
static class Avatars
{
    /// <summary>Who, before what colour, wearing what.</summary>
    static readonly Action<Face>[] all =
    [
        f => f.Person("#FFD2A8", "#5A2E14", "short", "#2E8AF0", "#FFC83A"),
        f => f.Person("#FFDCC0", "#F2B43A", "long", "#FF5A9A", "#9ADCFF", "bow"),
        f => f.Person("#C8854E", "#1E1410", "curly", "#FF9A1E", "#7ADC8A"),
        f => f.Person("#F2B98A", "#2A1A2E", "bun", "#E83A4A", "#FFD89A", "flower"),
        f => f.Person("#FFD2A8", "#D8541E", "spiky", "#3AB85A", "#B49AFF", "freckles"),
        f => f.Person("#8A5230", "#1A1010", "afro", "#FFC81E", "#FF8AB8", "earrings"),
        f => f.Person("#FFDCC0", "#E8E8F4", "short", "#6A4AC8", "#FFB07A", "glasses,moustache"),
        f => f.Person("#F2B98A", "#3A2010", "scarf", "#1EA8A0", "#FFE07A"),
        f => f.Person("#FFD2A8", "#6A3A1A", "short", "#D83A2A", "#7AC8FF", "cap"),
        f => f.Person("#FFDCC0", "#B03A5A", "bob", "#3A4A8A", "#FFC0E0", "glasses"),
        f => f.Person("#C8854E", "#2A1A14", "short", "#F4F4FF", "#FF9A7A", "turban,beard"),
        f => f.Person("#FFD2A8", "#3A2414", "ponytail", "#8A3AE0", "#A8F0B0", "headphones"),
        f => f.Person("#E8A878", "#1E1818", "spiky", "#2A2A3E", "#FFD23A", "shades"),
        f => f.Person("#FFDCC0", "#8A4A1E", "long", "#E8B43A", "#C89AFF", "crown"),
        f => f.Person("#F2B98A", "#5A3A1E", "short", "#A8622A", "#9AE0FF", "cowboy,beard"),
        f => f.Person("#8A5230", "#2A1610", "braids", "#3AC8E8", "#FFA8C8"),
        f => f.Animal("cat", "#FF9A3A", "#FFF0DC", "#8AD0FF"),
        f => f.Animal("dog", "#C88A4A", "#FFF4E4", "#A8E88A"),
        f => f.Animal("panda", "#F6F6FC", "#2E2E3E", "#8AE0A8"),
        f => f.Animal("fox", "#F2702A", "#FFF6EC", "#FFDC7A"),
        f => f.Animal("rabbit", "#F4EAF4", "#FFB0C8", "#FFA8D8"),
        f => f.Animal("bear", "#9A5E34", "#EBC496", "#FFC88A"),
        f => f.Animal("lion", "#FFC04A", "#FFF0D0", "#FF9A6A"),
        f => f.Animal("tiger", "#FF9A2A", "#FFF6E8", "#7ADCD0"),
        f => f.Animal("pig", "#FFA8BC", "#FF86A4", "#B8D8FF"),
        f => f.Animal("frog", "#6ACB3A", "#E4F8B0", "#FFB8E0"),
        f => f.Animal("penguin", "#2E3A5E", "#FFFFFF", "#9AE8FF"),
        f => f.Animal("monkey", "#8A5230", "#F2C89A", "#FFE06A"),
    ];

    /// <summary>Figures of single games.</summary>
    static readonly Dictionary<string, Action<Face>> heroes = new()
    {
        ["princess"] = f => f.Person("#FFDCC0", "#F2B43A", "long", "#E8489A", "#FFC0E0", "crown,earrings"),
        ["giant"] = f => f.Person("#F2B98A", "#5A2E14", "bun", "#3A9A4A", "#FFE07A", "full beard,band"),
        ["islander"] = f => f.Person("#D89A64", "#3A2014", "short", "#FF5A3A", "#FFE07A", "straw hat"),
        ["bear"] = f => f.Animal("bear", "#B06A34", "#F6D8A8", "#FFC88A"),
        ["wolf"] = f => f.Animal("wolf", "#6E80A4", "#EEF2FC", "#B8D8FF"),
        ["eagle"] = f => f.Animal("eagle", "#FFFFFF", "#8A5024", "#9AB8FF"),
        ["monster"] = f => f.Animal("monster", "#9A4AE8", "#FFE0A0", "#FFC0A0"),
    };

    /// <summary>who (wolf, eagle, monster, bear, giant, princess, islander), size, back (as with Avatar; none unless told).</summary>
    [Painter]
    public static Picture Hero(Node of)
    {
        var size = of.Float("size", 200);
        // A name without an entry yields null, which turns into an error that lists the keys, so a
        // new hero appears in the message by itself.
        var draw = heroes.GetValueOrDefault(of.Text("who")) ?? throw of.Wrong("who", "one of " + string.Join(", ", heroes.Keys));
        return new Picture(size, size, canvas =>
        {
            // A little smaller than an avatar, so that horns and hats keep their outline.
            canvas.Scale(size / 105);
            // The shift counts in scaled units because it follows the scale. At size 210 a unit is
            // 2 pixels, so the box of 100 runs from 5 to 205 across and from 8 to 208 down.
            canvas.Translate(2.5f, 4);
            // Face treats "none" as no ground at all, but null as a wish for the figure's own
            // ground colour.
            draw(new Face(canvas, of.Text("back", "none")));
        });
    }

    /// <summary>who (1 to 28), size, back (colour behind the head, or "none"), round (cut to a disc).</summary>
    [Painter]
    public static Picture Avatar(Node of)
    {
        var size = of.Float("size", 128);
        var who = of.Int("who", 1);
        // Numbers start at 1 and follow the order of the table, so an entry inserted in the middle
        // renumbers those behind it.
        if (who < 1 || who > all.Length)
            throw of.Wrong("who", $"a number from 1 to {all.Length}");
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            // The disc is given in units of the box, so the clip must follow the scale and precede
            // the drawing. Its radius leaves half a unit free on each side, which is one pixel at
            // size 200.
            if (of.Bool("round"))
                canvas.ClipPath(Shapes.Circle(50, 50, 49.5f), SkiaSharp.SKClipOperation.Intersect, true);
            all[who - 1](new Face(canvas, of["back"]));
        });
    }
}
