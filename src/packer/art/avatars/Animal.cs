/*
 * Draws an animal's portrait from a kind and its colours, as layers painted from back to front:
 * ground, shoulders, ears, head with its markings, then the features. Animal fixes that order, and
 * each step relies on the next to cover its inner edges. Ears, Head and Muzzle each branch on the
 * same kind, so a new animal may need a case in several of them; a kind without one gets round
 * ears, a plain head and the common muzzle. Shapes within Pair are given for the left side, with x
 * = 50 as the middle of the face.
 */
using SkiaSharp;

namespace Packer.Art;

sealed partial class Face
{
    public void Animal(string kind, string fur, string light, string ground)
    {
        Ground(ground);
        // The shoulders rise to y = 76 and the head comes down to 82, so the head hides where they
        // meet.
        Body("M14 104C16 84 30 76 50 76C70 76 84 84 86 104Z", fur, l => l with { Tone = -0.06f });
        Ears(kind, fur, light);
        // The mane goes between ears and head: it covers the ears where they overlap, and the head
        // then covers its centre.
        if (kind == "lion")
            Body(Shapes.Star(50, 50, 44, 34, 16), "#B8541A", l => l with { Grow = 2, Bevel = 10 });
        Head(kind, fur, light);
        Muzzle(kind, light);
    }

    /// <summary>
    /// Ears are painted before the head, so their inner edges may run in under it. Some kinds use
    /// this step for other things that stand out from the head, such as horns, feathers or the
    /// bulges of a frog's eyes.
    /// </summary>
    void Ears(string kind, string fur, string light)
    {
        void Ear(string outer, string inner, string outerColor, string innerColor) => Pair(() =>
        {
            Body(outer, outerColor, l => l with { Bevel = 6 });
            // The inner ear has neither outline nor shadow, so it reads as a marking on the outer
            // one.
            Body(inner, innerColor, l => l with { Bevel = 4, Outline = 0, Shadow = 0, Tone = -0.04f });
        });
        switch (kind)
        {
            case "cat" or "tiger" or "fox" or "wolf":
                var tip = kind is "fox" or "wolf" ? "M22 42L18 4L48 24Z" : "M22 40L20 10L46 24Z";
                Ear(tip, "M26 34L25 17L38 25Z", fur, kind is "fox" or "wolf" ? "#3A2028" : "#FFB0B8");
                break;
            case "rabbit":
                Ear("M34 34C20 24 22 4 32 5C42 6 44 20 43 32Z", "M35 30C28 20 28 10 32 11C37 12 39 20 39 30Z", fur, "#FFA8C0");
                break;
            case "dog":
                // The colour is fixed, so a dog's ears stay the same whatever fur is passed.
                Pair(() => Body("M30 20C14 16 8 36 12 54C14 62 24 62 27 52Z", "#7A4420", l => l with { Bevel = 8 }));
                break;
            case "frog":
                // Muzzle sets the frog's eyes on these bulges, so the two must move together.
                Pair(() => Body(Shapes.Circle(32, 25, 14), fur, l => l with { Bevel = 11 }));
                break;
            case "monkey":
                // The ends are 26 apart, twice the radius of 13, which makes a half circle bulging
                // left. Its flat side at x = 22 disappears under the head, which reaches x = 17.
                Ear("M22 38A13 13 0 1 0 22 64Z", "M21 43A8 8 0 1 0 21 59Z", fur, light);
                break;
            case "pig":
                Ear("M24 36L22 10C32 8 42 16 44 24Z", "M28 30L27 16C33 16 38 20 39 24Z", fur, light);
                break;
            case "eagle":
                Pair(() => Body("M30 30L12 34L20 42L8 50L18 56L10 68L24 70L22 82L40 78Z", fur, l => l with { Bevel = 6 }));
                break;
            case "monster":
                Pair(() => Body("M28 30C12 26 6 12 12 2C16 14 28 14 40 22Z", light, l => l with { Bevel = 6 }));
                break;
            case "penguin":
                // The empty case keeps the penguin from getting the round ears of the default.
                break;
            default:
                // An arc that ends where it starts draws nothing, so the end is 0.01 off and the
                // large arc goes nearly all the way round. For a panda, light is the colour of the
                // ears and eye patches rather than of the muzzle.
                Ear("M30 10A13 13 0 1 0 30.01 10Z", "M30 15A8 8 0 1 0 30.01 15Z", kind == "panda" ? light : fur, kind == "panda" ? "#4A4A5E" : light);
                break;
        }
    }

    /// <summary>
    /// The head has one outline for every kind; the switch only adds markings on top, and kinds not
    /// listed stay plain.
    /// </summary>
    void Head(string kind, string fur, string light)
    {
        Body("M50 16C74 16 84 32 83 52C82 72 68 82 50 82C32 82 18 72 17 52C16 32 26 16 50 16Z", fur, l => l with { Bevel = 22 });
        switch (kind)
        {
            case "panda":
                Pair(() => Ink("M24 50C24 40 34 36 41 41C46 46 44 58 37 62C30 66 24 60 24 50Z", light));
                break;
            case "penguin":
                Body("M50 34C42 24 24 28 24 48C24 68 36 78 50 78C64 78 76 68 76 48C76 28 58 24 50 34Z", light, l => l with { Outline = 0, Shadow = 0 });
                break;
            case "wolf":
                // This half ends on x = 50, so that it meets its counterpart in the middle without
                // a gap.
                Pair(() => Body("M50 60C42 48 28 50 22 52L12 60L20 64L14 73L25 74L27 82L40 81L50 83Z", light, l => l with { Outline = 0, Shadow = 0, Bevel = 8 }));
                break;
            case "fox":
                Pair(() => Body("M50 62C40 52 24 50 18 58C22 74 36 81 50 81Z", light, l => l with { Outline = 0, Shadow = 0, Bevel = 10 }));
                break;
            case "tiger":
                Ink("M50 18V32M42 19L44 30M58 19L56 30M18 50L28 53M19 60L28 60M82 50L72 53M81 60L72 60", "#3A1E14", 3.4f);
                break;
            case "monkey":
                Body("M50 40C44 30 26 32 27 48C28 56 30 58 32 62C34 76 66 76 68 62C70 58 72 56 73 48C74 32 56 30 50 40Z", light, l => l with { Outline = 0.8f, Shadow = 0 });
                break;
            case "cat":
                Ink("M50 17V27M43 18L44 26M57 18L56 26", "#C8601A", 3);
                break;
        }
    }

    /// <summary>
    /// Fierce kinds leave at once and get no cheeks. Pig, penguin, frog and monkey return from the
    /// switch with a nose or mouth of their own; the rest go on to the shared muzzle, smile and
    /// nose.
    /// </summary>
    void Muzzle(string kind, string light)
    {
        if (kind is "wolf" or "eagle" or "monster")
        {
            Fierce(kind);
            return;
        }
        // True for the frog alone, whose eyes sit high: 18 from the middle gives x = 32, on the
        // bulge that Ears drew around (32, 25).
        var bottom = kind == "frog";
        Cheeks(66, 22, "#FF6A7A");
        if (!bottom)
            Eyes(49, 14, 6.4f, kind is "cat" or "tiger" ? "#4AB83A" : kind == "fox" ? "#D88A1E" : "#5A3420");
        else
            Eyes(24, 18, 7, "#E8A81E");
        switch (kind)
        {
            case "pig":
                Body(Shapes.Oval(50, 63, 13, 9), light, l => l with { Bevel = 6, Outline = 1.4f });
                Pair(() => Ink("M45 60V65", "#A83A5A", 3.4f));
                Smile(74, 5, false);
                return;
            case "penguin":
                Body("M50 54C58 54 62 58 62 61C60 66 54 69 50 69C46 69 40 66 38 61C38 58 42 54 50 54Z", "#FF9A1E", l => l with { Bevel = 6, Outline = 1.4f });
                Ink("M39 61.5Q50 65 61 61.5", "#A8480A", 1.4f);
                return;
            case "frog":
                Ink("M24 54Q50 78 76 54", "#1E6A1E", 2.4f);
                // A stroke 0.01 long shows as a dot about as wide as its pen, here 2.2.
                Pair(() => Ink("M47 50h.01", "#1E6A1E", 2.2f));
                return;
            case "monkey":
                Pair(() => Ink("M47.5 57h.01", "#6A3420", 2));
                Smile(62, 9, true);
                return;
        }
        // The fox is left out because Head has already given it light cheeks that reach down to
        // the chin. The panda's is white, since its light colours the patches.
        if (kind != "fox")
            Body("M50 58C56 54 68 58 67 67C66 76 56 78 50 75C44 78 34 76 33 67C32 58 44 54 50 58Z", kind == "panda" ? "#FFFFFF" : light, l => l with { Outline = 0, Shadow = 0.2f, Bevel = 8 });
        Smile(68, 6, kind is "dog" or "bear" or "lion" or "fox");
        Body("M43.5 58C46 55.5 54 55.5 56.5 58C57 62 52 65 50 65C48 65 43 62 43.5 58Z", kind is "rabbit" or "cat" ? "#FF7A9A" : "#2E1A20", l => l with { Bevel = 3.4f, Outline = 0.6f, Shine = 1, Shadow = 0 });
        // The teeth come after the smile so that they lie over it; 45.5 plus half of 9 centres
        // them on 50.
        if (kind == "rabbit")
            Body(Shapes.Box(45.5f, 73, 9, 7, 2), "#FFFFFF", l => l with { Bevel = 2, Outline = 1 });
        if (kind is "cat" or "tiger" or "rabbit")
            Pair(() => Ink("M32 64L16 61M32 68L17 70", "#5A3A3A", 1, 0.6f));
    }

    /// <summary>Those who mean trouble, as far as a comic goes: slanted brows, fangs, a grin.</summary>
    void Fierce(string kind)
    {
        if (kind == "monster")
        {
            // With only 0.01 between each eye and the middle, the two fall together as one large
            // eye. The brow comes next and covers its top.
            Eyes(46, 0.01f, 13, "#3AC84A");
            Body("M30 36C38 26 62 26 70 36C62 38 56 41 50 41C44 41 38 38 30 36Z", "#7A2AC8", l => l with { Bevel = 4 });
            Grin("M28 62Q50 70 72 62C72 76 62 80 50 80C38 80 28 76 28 62Z", "M34 64L38 73L42 66Z", "M45 67L48.5 74L52 67Z");
            Pair(() => Ink("M24 40h.01M20 52h.01M27 26h.01", "#C88AFF", 4.4f));
            return;
        }
        Eyes(kind == "eagle" ? 44 : 47, kind == "eagle" ? 15 : 14, 6.6f, kind == "eagle" ? "#FFB81E" : "#F2C81E");
        var brow = kind == "eagle" ? "#FFFFFF" : "#3E4A6E";
        // The brows fall from y = 32 outside to 44 near the nose, which gives the scowl. They
        // follow the eyes so as to cut off their tops.
        Pair(() => Body("M24 32C32 30 42 36 48 44C40 44 30 42 24 32Z", brow, l => l with { Bevel = 3, Outline = 1.3f, Shadow = 0.2f }));
        if (kind == "eagle")
        {
            Body("M37 54C42 46 58 46 63 54C66 64 57 72 52 86C50 90 47 88 46.5 84C43 72 34 64 37 54Z", "#FFB21E", l => l with { Bevel = 9, Shine = 0.6f });
            Pair(() => Ink("M44.5 56L46.5 58", "#8A4A0A", 2));
            Ink("M38 61C44 67 47 66 50 66C53 66 56 67 62 61", "#A85A0A", 1.5f);
            return;
        }
        // Only the wolf gets this far, as the monster and the eagle have returned.
        Grin("M31 66Q50 74 69 66C68 80 58 83 50 83C42 83 32 80 31 66Z", "M36 68.500L40 77L43.5 70.500Z", "");
        Body("M41 57C45 53 55 53 59 57C60 63 53 67 50 67C47 67 40 63 41 57Z", "#221A2C", l => l with { Bevel = 4, Outline = 0.6f, Shine = 1, Shadow = 0 });
    }

    /// <summary>
    /// Takes a closed mouth and the left-hand fangs, each of which is doubled by Pair. An empty
    /// string stands for no fang and is skipped.
    /// </summary>
    void Grin(string mouth, params string[] fangs)
    {
        // Without a width the shape is filled; the second call draws its edge 1.6 wide. The fangs
        // come last, to lie over both.
        Ink(mouth, "#5A1222");
        Ink(mouth, "#3A0E1A", 1.6f);
        foreach (var fang in fangs)
            if (fang != "")
                Pair(() => Ink(fang, "#FFFFFF"));
    }
}
