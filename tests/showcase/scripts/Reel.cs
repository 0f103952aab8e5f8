using System.Numerics;

namespace Showcase;

/// <summary>A column of symbols that runs behind a mask and comes to rest on a full step.</summary>
public sealed class Reel : Script
{
    const float Speed = 1900;

    public List<Image> Cells;
    public List<Sprite> Symbols;
    public float Step = 112;

    float way;
    bool runs;

    public bool IsAtRest { get; private set; } = true;

    /// <summary>From the top down, without those that the mask hides.</summary>
    public IEnumerable<Image> Seen => Cells.OrderByDescending(c => c.Object.AnchoredPosition.Y).Skip(1).Take(3);

    protected override void OnCreate()
    {
        foreach (var cell in Cells)
            cell.Sprite = Symbols[Chance.Int(0, Symbols.Count)];
        Place();
    }

    public void Begin() => (runs, IsAtRest) = (true, false);

    public void End()
    {
        runs = false;
        var rest = (MathF.Ceiling(way / Step) + 1) * Step;
        Tween.Number(Object, way, rest, 0.35f, to =>
        {
            way = to;
            Place();
        }).With(Ease.OutBack).OnEnd(() => IsAtRest = true);
    }

    protected override void OnFrame()
    {
        if (!runs)
            return;
        way += Speed * Time.Delta;
        Place();
    }

    /// <summary>What leaves below comes back at the top as another symbol.</summary>
    void Place()
    {
        var length = Cells.Count * Step;
        for (var i = 0; i < Cells.Count; i++)
        {
            var y = (i * Step - way) % length;
            y = (y < 0 ? y + length : y) - Step * (Cells.Count / 2);
            var cell = Cells[i];
            if (y > cell.Object.AnchoredPosition.Y + Step)
                cell.Sprite = Symbols[Chance.Int(0, Symbols.Count)];
            cell.Object.AnchoredPosition = new Vector2(0, y);
        }
    }
}
