/*
 * Paints a human head and shoulders from a handful of colours, a hair style and a comma-separated
 * list of things worn. Person lays the parts down from back to front: ground, hair behind, neck,
 * shirt, ears, head, features, hair in front, and finally the things worn through Wear. The hair
 * table supplies the cut styles, while "curly", "afro" and "scarf" are built in Person itself, the
 * afro with Heap. Coordinates are those of the box of 100, and many shapes are fitted to one
 * another, so moving the eyes or mouth affects glasses and beards as well.
 */
using SkiaSharp;

namespace Packer.Art;

sealed partial class Face
{
    /// <summary>Hair behind the head, and over the forehead.</summary>
    static readonly Dictionary<string, (string Behind, string Front)> hair = new()
    {
        ["short"] = ("M24 50C20 24 34 14 51 14C70 14 80 26 76 50Z", "M25 46C22 26 34 14 52 14C70 14 79 28 75 47C73 40 70 35 66 31C58 35 44 35 35 31C30 35 27 40 25 46Z"),
        ["spiky"] = ("M24 50C20 30 30 20 50 20C70 20 80 30 76 50Z", "M25 47C19 40 19 32 22 27L28 29C27 22 31 15 36 12L40 18C44 11 51 8 57 8L57 15C63 12 70 14 74 19L71 24C78 27 80 36 75 47C73 39 69 35 64 33L60 37L54 32L49 37L43 32L37 36L33 33C29 37 27 41 25 47Z"),
        ["long"] = ("M22 44C18 12 82 12 78 44C82 64 84 78 80 90H20C16 78 18 64 22 44Z", "M25 48C20 24 36 14 50 14C66 14 80 24 75 48C73 38 68 32 58 24C52 33 38 36 31 38C28 41 26 44 25 48Z"),
        ["bob"] = ("M21 46C16 12 84 12 79 46C82 58 80 68 74 72H26C20 68 18 58 21 46Z", "M25 46C20 24 34 13 50 13C66 13 80 24 75 46C74 42 73 39 71 37C58 40 42 40 29 37C27 39 26 42 25 46Z"),
        ["bun"] = ("M50 1A12 11 0 1 0 50.01 1ZM24 50C20 24 34 15 50 15C66 15 80 24 76 50Z", "M25 46C20 26 34 15 50 15C66 15 80 26 75 46C72 36 64 29 50 27C36 29 28 36 25 46Z"),
        ["ponytail"] = ("M66 18C84 10 96 24 92 44C90 56 84 62 80 70C80 56 78 48 74 40ZM24 50C20 24 34 15 50 15C66 15 80 24 76 50Z", "M25 47C20 26 34 14 50 14C66 14 80 26 75 47C73 38 68 32 62 29C50 38 36 36 31 36C28 39 26 42 25 47Z"),
        ["braids"] = ("M22 46C18 14 82 14 78 46L84 60L78 70L84 80L76 92L72 80L74 60H26L28 80L24 92L16 80L22 70L16 60Z", "M25 46C20 26 34 14 50 14C66 14 80 26 75 46C72 38 64 31 50 21C36 31 28 38 25 46Z"),
    };

    /// <summary>
    /// The style must be a key of the hair table or have its own case in the switch below, because
    /// the default case needs a cut to draw.
    /// </summary>
    public void Person(string skin, string hairColor, string style, string shirt, string ground, string wears = "")
    {
        Ground(ground);
        // The styles without a table entry skip this step. The lower tone sets the hair behind the
        // head apart from the fringe.
        if (hair.TryGetValue(style, out var cut))
            Body(cut.Behind, hairColor, l => l with { Tone = -0.1f });
        if (style == "afro")
            Heap(hairColor, 50, 38, 33, 26);
        if (style == "scarf")
            Body("M18 50C12 8 88 8 82 50C84 74 92 84 96 100H4C8 84 16 74 18 50Z", shirt, l => l with { Tone = -0.06f });

        // One ramp is made from the middle of the skin's ramp and shared by neck, ears and face,
        // so that they match.
        var flesh = Ramp.Skin(Palette.Ramp(skin)[0.5f]);
        Body("M42 66H58V84H42Z", skin, l => l with { Ramp = flesh, Tone = -0.1f });
        // Runs down to 104, beyond the box, so that its lower edge falls outside the picture.
        Body("M10 104C12 86 28 79 40 78C44 84 56 84 60 78C72 79 88 86 90 104Z", shirt, l => l with { Bevel = 9 });
        // Drawn before the head, which covers their inner halves. A scarf hides the ears, so they
        // are left out.
        if (style != "scarf")
            Pair(() => Body(Shapes.Oval(25, 53, 5.5f, 7), skin, l => l with { Ramp = flesh, Bevel = 5 }));
        Body("M50 20C68 20 76 33 75.5 50C75 66 64 77 50 77C36 77 25 66 24.5 50C24 33 32 20 50 20Z", skin, l => l with { Ramp = flesh });

        Cheeks(63, 16);
        // Three hair colours get blue eyes and the others brown. The test compares exact text, so
        // a hair colour edited in the tables must be changed here and in the brows below to keep
        // its effect.
        Eyes(52, 11, 5.6f, hairColor is "#F2B43A" or "#E8E8F4" or "#D8541E" ? "#3A9AE8" : "#7A4420");
        Pair(() => Ink("M33 42.5Q39 39 44.5 42", hairColor == "#F2B43A" ? "#B8801E" : hairColor == "#E8E8F4" ? "#B8B8CC" : hairColor, 2));
        Ink("M48 60Q50 62 52 60", "#A8502E", 1.5f, 0.7f);
        // With a full beard the mouth sits lower and spans 40 to 60, to fit the beard's opening
        // from 39 to 61. It stays closed with a moustache, or when glasses are the only thing
        // worn; "glasses,moustache" is closed because of the moustache.
        Smile(wears.Contains("full beard") ? 69.5f : 66, wears.Contains("full beard") ? 10 : 7, wears != "glasses" && !wears.Contains("moustache"));

        switch (style)
        {
            case "scarf":
                // The inner contour runs the opposite way to the outer one, which leaves a hole
                // for the face. The beards in Wear open around the mouth in the same manner.
                Body("M50 14C74 14 84 30 82 52C80 70 66 82 50 86C34 82 20 70 18 52C16 30 26 14 50 14ZM50 26C36 26 29 36 29 50C29 64 38 74 50 74C62 74 71 64 71 50C71 36 64 26 50 26Z", shirt, l => l with { Bevel = 7 });
                break;
            case "curly":
                // Later curls cover earlier ones, so the six along the outside come first and the
                // three over the forehead last.
                foreach (var (x, y, r) in new[] { (28f, 36f, 8f), (34f, 25f, 9f), (45f, 19f, 10f), (57f, 19f, 10f), (67f, 26f, 9f), (73f, 37f, 8f), (40f, 30f, 7f), (52f, 28f, 8f), (62f, 31f, 7f) })
                    Body(Shapes.Circle(x, y, r), hairColor, l => l with { Bevel = r, Outline = 1 });
                break;
            case "afro":
                // A second, flatter heap over the forehead; the large one was painted before the
                // head and shows only around it.
                Heap(hairColor, 50, 24, 22, 8);
                break;
            default:
                Body(cut.Front, hairColor, l => l with { Bevel = 7, Shine = 0.5f, Tight = 20 });
                break;
        }
        // Things are drawn in the order listed, later ones on top. Names are not trimmed, so a
        // space after a comma gives a name that matches no case and draws nothing.
        foreach (var thing in wears.Split(',', StringSplitOptions.RemoveEmptyEntries))
            Wear(thing, hairColor, shirt);
    }

    /// <summary>
    /// Builds a bumpy mass from 14 circles of radius 8 on an ellipse, plus an oval that fills the
    /// middle. All are united into one path first, so that the outline runs around the whole and
    /// not around each bump. With x = 50 and rx = 33 the first circle is centred at 77.7 and
    /// reaches 85.7.
    /// </summary>
    void Heap(string color, float x, float y, float rx, float ry)
    {
        var all = new SKPath();
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            all = all.Op(Shapes.Circle(x + rx * 0.84f * cos, y + ry * 0.84f * sin, 8), SKPathOp.Union);
        }
        Body(all.Op(Shapes.Oval(x, y, rx * 0.9f, ry * 0.9f), SKPathOp.Union), color, l => l with { Bevel = 9 });
    }

    void Wear(string thing, string hairColor, string shirt)
    {
        Look Gold(Look l) => l with { Metal = 1, Bevel = 3, Steep = 1, Soft = 0, Slope = 0.3f, Shine = 0.7f };
        switch (thing)
        {
            case "glasses":
                Pair(() => Body(Shapes.Frame(29, 44, 19, 17, 8, 2.4f), "#3A2A5A", l => l with { Bevel = 1.2f, Outline = 0.8f, Shadow = 0 }));
                // The bridge is drawn once, across the middle, and overlaps the rims on both
                // sides.
                Ink("M47 51Q50 49 53 51", "#3A2A5A", 2.4f);
                break;
            case "shades":
                Body("M26 45H74L72 56C70 62 56 62 53 54L50 50L47 54C44 62 30 62 28 56Z", "#1E1E2E", l => l with { Bevel = 4, Gloss = 0.3f, GlossInset = 1.4f, Shine = 1, Outline = 1.4f });
                break;
            case "moustache":
                Body("M50 63C55 59 64 61 68 67C62 70 54 70 50 67C46 70 38 70 32 67C36 61 45 59 50 63Z", hairColor, l => l with { Bevel = 4 });
                break;
            case "beard":
                Body("M25 52C26 74 38 84 50 84C62 84 74 74 75 52C72 60 66 62 60 62C54 60 46 60 40 62C34 62 28 60 25 52ZM42 67Q50 71 58 67Q50 76 42 67Z", hairColor, l => l with { Bevel = 7 });
                break;
            case "full beard":
                Body("M24 52C22 78 36 92 50 94C64 92 78 78 76 52C75 60 71 66 66 67C61 62 55 61 50 63C45 61 39 62 34 67C29 66 25 60 24 52ZM39 69Q50 71.5 61 69C60 78 55 80 50 80C45 80 40 78 39 69Z", hairColor, l => l with { Bevel = 7 });
                break;
            case "freckles":
                // A stroke of almost no length with round caps comes out as a dot as wide as the
                // stroke.
                Pair(() => { foreach (var (x, y) in new[] { (33f, 60f), (37f, 62f), (35f, 64.5f) }) Ink($"M{x} {y}h.01", "#C86A3A", 1.5f, 0.8f); });
                break;
            case "earrings":
                Pair(() => Body(Shapes.Frame(20, 60, 9, 10, 4.6f, 2), "gold", Gold));
                break;
            case "bow":
                Pair(() => Body("M50 17C40 4 30 8 32 16C30 24 40 28 50 19Z", "#FF3A6A", l => l with { Bevel = 6 }));
                // The knot comes after the loops to cover the place where they meet.
                Body(Shapes.Circle(50, 17, 4.6f), "#FF3A6A", l => l with { Bevel = 4 });
                break;
            case "flower":
                Body(Shapes.Star(74, 28, 10, 6, 5, 10), "#FF5A8A", l => l with { Grow = 1.6f, Bevel = 7 });
                Body(Shapes.Circle(74, 28, 3.6f), "#FFC81E", l => l with { Bevel = 3, Outline = 0.8f });
                break;
            case "cap":
                Body("M23 36C20 8 80 8 77 36C60 30 40 30 23 36Z", shirt, l => l with { Bevel = 10 });
                // The peak follows the dome to cover its lower edge, and its lower tone sets the
                // two apart.
                Body("M20 38C30 28 70 28 80 38C84 42 76 44 70 41C58 37 42 37 30 41C24 44 16 42 20 38Z", shirt, l => l with { Bevel = 4, Tone = -0.06f });
                canvas.Emblem("star", 50, 22, 6, Palette.Ramp("white"));
                break;
            case "turban":
                Body("M20 40C14 14 34 4 50 5C66 4 86 14 80 40C66 28 34 28 20 40Z", "#F29A2E", l => l with { Bevel = 10 });
                Ink("M24 34C34 18 60 8 76 14M30 31C44 18 64 16 79 26", "#B8601A", 1.5f, 0.7f);
                canvas.Emblem("diamond", 50, 22, 6, Palette.Ramp("red"));
                break;
            case "headphones":
                Body(Shapes.Line(Shapes.Data("M22 50C16 4 84 4 78 50"), 5), "#2E2E4A", l => l with { Bevel = 2.5f });
                // The cups follow the band and hide its ends at x = 22 and 78.
                Pair(() => Body(Shapes.Box(14, 43, 13, 21, 6), "#FF3A5A", l => l with { Bevel = 5, Shine = 0.8f }));
                break;
            case "band":
                Body("M25 43C27 26 73 26 75 43L75 35C70 20 30 20 25 35Z", "#E83A2A", l => l with { Bevel = 4 });
                break;
            case "crown":
                using (var crown = Emblems.Path("crown", 50, 18, 16))
                    Body(crown, "gold", Gold);
                break;
            case "straw hat":
                Body("M28 32C30 8 40 6 50 6C60 6 70 8 72 32Z", "#F2C85A", l => l with { Bevel = 8, Grain = Straw });
                Body("M4 33C16 26 30 23 50 23C70 23 84 26 96 33C88 42 70 40 50 39C30 40 12 42 4 33Z", "#F2C85A", l => l with { Bevel = 5, Grain = Straw });
                // The ribbon lies along the upper edge of the brim and hides the seam with the
                // crown of the hat, so it has to come last.
                Ink("M29.5 25Q50 20 70.5 25", "#E83A2A", 4.4f);
                break;
            case "cowboy":
                Body("M30 32C30 8 40 4 50 8C60 4 70 8 70 32Z", "#A8622A", l => l with { Bevel = 8 });
                Body("M6 30C14 38 26 27 50 27C74 27 86 38 94 30C92 44 74 42 50 39C26 42 8 44 6 30Z", "#A8622A", l => l with { Bevel = 4 });
                Ink("M31 26Q50 21 69 26", "#4A2410", 3.4f);
                break;
        }
    }

    /// <summary>
    /// The product of two sines gives a weave of bumps and dips between -0.5 and 0.5, repeating
    /// about every 2.9 units; the tone varies by 0.04 either way in slanting stripes.
    /// </summary>
    static (float Height, float Tone) Straw(float x, float y) => (0.5f * MathF.Sin(x * 2.2f) * MathF.Sin(y * 2.2f), 0.04f * MathF.Sin(x * 2.2f + y * 1.1f));
}
