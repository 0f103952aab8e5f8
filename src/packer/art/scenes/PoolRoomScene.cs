/*
 * Paints a club room with a pool table under hanging lamps. Draw starts with the wall, the bottle
 * shelves and a warm glow, then adds the floorboards, the table and finally the lamps, whose light
 * has to fall over the finished table. Wall and floor are computed pixel by pixel as positions on
 * colour ramps, to which grain, lamplight and mouldings each add a small amount. The furniture is
 * made from path strings on a placed canvas. Floor and TableY tie the heights together.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>A club room in the evening: panelled walls, lamps over a green table, bottles shining at the bar.</summary>
sealed class PoolRoomScene(SKCanvas canvas, Node of, Vector2 size) : Scene(canvas, of, size)
{
    const string Bottle = "M-11 0V-44C-11 -54 -4.5 -54 -4.5 -64V-80H4.5V-64C4.5 -54 11 -54 11 -44V0Z";
    const string LampShade = "M-74 6C-66 -30 -40 -56 -14 -62V-74H14V-62C40 -56 66 -30 74 6C40 -6 -40 -6 -74 6Z";
    const string LeftLeg = "M-300 30H-352L-340 150H-308Z", RightLeg = "M300 30H352L340 150H308Z";
    const string Apron = "M-430 6H430L412 72H-412Z", Rails = "M-318 -118H318L440 8H-440Z", Cloth = "M-292 -104H292L392 -12H-392Z";

    static readonly string[] bottleColors = ["#3AA85A", "#E88A1E", "#C8323A", "#4A8AE0", "#E8C85A", "#8A4AC8"];
    static readonly string[] ballColors = ["#FFC81E", "#2A6AF0", "#F0302A", "#8A3AD8", "#FF8A1E", "#1EA84A", "#8A1E2A", "#2A2A34"];

    /// <summary>
    /// In table units, like the path strings above. The far row has smaller radii than the near
    /// row, which gives the perspective.
    /// </summary>
    static readonly (float X, float Y, float Radius)[] pockets =
        [(-300, -106, 13), (0, -110, 12), (300, -106, 13), (-402, -8, 19), (0, -6, 17), (402, -8, 19)];

    float Floor => H * 0.74f;
    float TableY => H * 0.86f;

    public override void Draw()
    {
        Wall();
        foreach (var side in (float[])[-1, 1])
            Shelf(W / 2 + side * W * (IsWide ? 0.33f : 0.27f), Floor - 250 * U, width: (IsWide ? 330 : 250) * U);
        Light(W / 2, Floor - 60 * U, radius: 620 * U, "#FFB45A", strength: 0.55f, stretchY: 0.8f);
        Floorboards();
        Table();
        var lamps = IsWide ? 3 : 2;
        for (var i = 0; i < lamps; i++)
            Lamp(W / 2 + (i - (lamps - 1) / 2f) * 230 * U, (IsWide ? 150 : 250) * U);
        Bokeh(top: 0, Floor, "#FFB04A", count: 20, seed: 3, scale: 1.2f, strength: 0.8f);
        Vignette(0.9f, "#1A0A04");
    }

    /// <summary>Striped wallpaper above wooden panels.</summary>
    void Wall()
    {
        Ramp wood = RampOf("#7A3E22"), paper = RampOf("#1E5A48");
        var grain = Grains.Wood(board: 2000, wear: 0.6f, Seed);
        var (panelTop, panelWidth, stripeWidth) = (Floor * 0.62f, 150 * U, 34 * U);
        var panelHeight = Floor - panelTop;
        // Goes 2 past the floor line so that no gap shows; the floorboards are painted over it.
        FillBand(0, Floor + 2, (x, y) =>
        {
            var lamplight = Bell(x - W / 2, 620 * U);
            if (y < panelTop)
            {
                // Half of each stripe's cell is lighter and the other half darker.
                var stripe = FromCellCentre(x / stripeWidth) < 0.25f ? 0.035f : -0.02f;
                return paper[0.24f + stripe + 0.22f * lamplight * (0.4f + y / panelTop)];
            }
            var down = (y - panelTop) / panelHeight;
            // Distance to the nearest upright panel edge. Cells are counted from the middle of the
            // picture, so the panelling is symmetrical.
            var toSide = (0.5f - FromCellCentre((x - W / 2) / panelWidth)) * panelWidth;
            // The smaller of the distances to the sides and to the top or bottom, in units, so the
            // moulding runs round the panel as a frame.
            var toEdge = Math.Min(toSide, Math.Min(down, 1 - down) * panelHeight) / U;
            var dadoRail = down < 0.03f ? 0.24f : 0;
            // The grain takes y first, so that it runs up the panels; the floor passes its depth
            // there instead.
            return wood[0.3f + Moulding(toEdge, isUpper: down < 0.5f) + grain(y / U, x / U).Tone * 0.7f + 0.2f * lamplight + dadoRail];
        });
    }

    /// <summary>The light on a panel's frame, groove, bevel and field.</summary>
    static float Moulding(float toEdge, bool isUpper) => toEdge switch
    {
        < 16 => 0,
        < 22 => isUpper ? -0.16f : 0.14f,
        < 30 => isUpper ? 0.1f : -0.08f,
        _ => 0.02f,
    };

    void Shelf(float x, float y, float width)
    {
        const float bottleSpacing = 33;
        var cabinet = SKRect.Create(x - width / 2, y - 160 * U, width, 260 * U);
        var frame = LookOf("#6A3218") with { Bevel = 7 * U, Outline = 2 * U, Drop = 6 * U, Blur = 12 * U, Grain = Grains.Wood(board: 400) };
        Canvas.Solid(Shapes.Box(cabinet, 8 * U), frame);
        var back = LookOf("#5A2A14") with { Edge = Edge.Flat, Tone = -0.14f, Sunk = 20 * U, Outline = 1, Shadow = 0 };
        Canvas.Solid(Shapes.Box(cabinet.Inset(14 * U), 4 * U), back);
        for (var row = 0; row < 2; row++)
        {
            // The boards are 38 U above and 74 U below y, inside a cabinet that reaches from 160 U
            // above to 100 U below.
            var board = y + (-38 + row * 112) * U;
            Light(x, board - 50 * U, radius: width / 2, "#FFC06A", strength: 0.6f, stretchY: 0.42f);
            // A width of 330 U holds eight bottles and 250 U holds six; the 70 U kept back leave
            // room at the right side.
            for (var i = 0; i * bottleSpacing * U < width - 70 * U; i++)
            {
                var scale = (0.82f + 0.3f * Random(i + row * 20, 2)) * U;
                // Subtracting 0.01 keeps the index at 5 or less even if Random gives exactly 1.
                var glass = LookOf(bottleColors[(int)(Random(i, row + 4) * (bottleColors.Length - 0.01f))]) with
                {
                    Bevel = 10,
                    Slope = 0.1f,
                    Outline = 1.2f,
                    Shine = 1,
                    Tight = 50,
                    Bounce = 0.8f,
                    Shadow = 0.3f,
                };
                // Disposed at the end of each turn, so the next bottle and the board below start
                // from the unplaced canvas.
                using var placed = Canvas.Placed(cabinet.Left + (34 + i * bottleSpacing) * U, board, scale);
                Canvas.Solid(Shapes.Parse(Bottle), glass);
            }
            Canvas.Solid(Shapes.Box(cabinet.Left + 12 * U, board, width - 24 * U, 10 * U, 2 * U), frame with { Bevel = 3 * U });
        }
    }

    void Floorboards()
    {
        var wood = RampOf("#9A5A2E");
        var grain = Grains.Wood(board: 34, wear: 0.8f, Seed + 4);
        FillBand(Floor, H, (x, y) =>
        {
            var near = y / (H - Floor);
            // The 0.22 avoids dividing by zero at the wall. Depth falls from about 4.5 to 0.82, so
            // a board of 34 units widens from about 18 U to 100 U towards the viewer.
            var depth = 1 / (near + 0.22f);
            var across = (x - W / 2) / U * depth / 2.4f;
            var lamplight = Bell(x - W / 2, 560 * U) * (1 - near * 0.5f);
            return wood[0.22f + grain(depth * 150, across).Tone + 0.26f * lamplight];
        });
        // Reaches from 14 U above the floor line to 4 U below it and so covers the seam between
        // wall and floor.
        using var skirting = Shapes.Box(-2 * Bleed, Floor - 14 * U, W + 4 * Bleed, 18 * U, r: 3);
        Canvas.Solid(skirting, LookOf("#5A2A14") with { Bevel = 6 * U, Outline = 1.5f * U, Drop = 4 * U, Blur = 8 * U });
    }

    void Table()
    {
        using var placed = Canvas.Placed(W / 2, TableY, U * (IsWide ? 1.1f : 0.78f));
        var wood = LookOf("#8A3E1E") with { Outline = 2.4f, Drop = 8, Blur = 18, Shadow = 0.6f, Grain = Grains.Wood(board: 500) };
        // Legs, apron, rails and cloth are stacked in this order, each hiding the edges of what
        // lies beneath.
        Canvas.Solid(Shapes.Parse(LeftLeg), wood);
        Canvas.Solid(Shapes.Parse(RightLeg), wood);
        Canvas.Solid(Shapes.Parse(Apron), wood with { Tone = -0.08f });
        Canvas.Solid(Shapes.Parse(Rails), wood);
        Canvas.Solid(Shapes.Parse(Cloth), LookOf("#12A05A") with
        {
            Edge = Edge.Flat,
            Core = 0.12f,
            Slope = -0.1f,
            Sunk = 12,
            Outline = 1.6f,
            Shadow = 0,
            Grain = Grains.Felt(),
        });
        var brass = new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = 3, Outline = 1.4f, Shadow = 0 };
        var hole = LookOf("#1A1410").Bare with { Edge = Edge.Flat, Tone = -0.3f };
        foreach (var (x, y, radius) in pockets)
        {
            Canvas.Solid(Shapes.Oval(x, y, radius * 1.25f, radius * 0.72f), brass);
            // The hole is smaller than the brass oval and 1 unit lower, which leaves a ring that
            // is thicker at the back.
            Canvas.Solid(Shapes.Oval(x, y + 1, radius, radius * 0.52f), hole);
        }
        Rack();
        Ball(-150, -60, radius: 13, "#FFF8E8", bounce: 0.3f);
    }

    /// <summary>A triangle: each row has one ball more.</summary>
    void Rack()
    {
        const float apexX = 96, apexY = -70, rowStep = 21, ballStep = 15;
        // Row r takes r + 1 balls. The eight colours fill rows of 1, 2 and 3 and the first two
        // places of the next.
        var (row, place) = (0, 0);
        foreach (var color in ballColors)
        {
            // Subtracting row / 2f centres each row on apexY. Steps of 21 and 15 are less than a
            // ball's width of 24, so later balls partly cover earlier ones.
            Ball(apexX + row * rowStep, apexY + (place - row / 2f) * ballStep, radius: 12, color, bounce: 0.5f);
            (row, place) = place == row ? (row + 1, 0) : (row, place + 1);
        }
    }

    void Ball(float x, float y, float radius, string color, float bounce)
    {
        // A bevel as wide as the radius rounds the whole disc into a ball.
        var look = LookOf(color) with { Bevel = radius, Shine = 1, Tight = 60, Bounce = bounce, Outline = 1, Drop = 5, Blur = 6 };
        Canvas.Solid(Shapes.Circle(x, y, radius), look);
    }

    void Lamp(float x, float y)
    {
        // The length makes the beam end near the table's height, wherever the lamp hangs.
        Shaft(x, y + 10 * U, lean: 0, length: TableY - y, spread: 250 * U, "#FFD890", strength: 0.42f);
        using var rod = Shapes.Box(x - 2.5f * U, -2 * Bleed, 5 * U, y - 20 * U, r: 1);
        Canvas.Solid(rod, new Look(Palette.Ramp("bronze")) { Metal = 1, Bevel = 2 * U, Outline = U, Shadow = 0 });
        var opening = LookOf("#FFF0B0") with { Edge = Edge.Flat, Tone = 0.3f, Outline = 1.5f, Shadow = 0 };
        var shade = LookOf("#0E8A5A") with { Bevel = 22, Steep = 0.8f, Slope = 0.2f, Gloss = 0.12f, Outline = 2.4f, Shine = 0.9f };
        var cap = new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = 4, Outline = 1.6f };
        using (Canvas.Placed(x, y, U))
        {
            // Drawn before the shade, whose lower edge bows up to about -3 and hides the oval's
            // back; the rest shows as the lit opening.
            Canvas.Solid(Shapes.Oval(0, 6, rx: 66, ry: 12), opening);
            Canvas.Solid(Shapes.Parse(LampShade), shade);
            Canvas.Solid(Shapes.Box(-17, -80, w: 34, h: 12, r: 4), cap);
        }
        // Comes last so that the glow also falls on the shade.
        Light(x, y + 10 * U, radius: 190 * U, "#FFE8B0", strength: 0.8f, stretchY: 0.7f);
    }
}
