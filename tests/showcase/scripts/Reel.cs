using System.Numerics;

namespace Showcase;

/// <summary>A column of symbols that runs behind a mask and comes to rest on a full step.</summary>
public sealed class Reel : Script
{
    const float Speed = 1900;

    public List<Image> Cells;
    public List<Sprite> Symbols;
    public float Step = 112;

    float distance;
    bool isSpinning;
    Image last;
    Sprite wanted;

    public bool IsAtRest { get; private set; } = true;

    /// <summary>Where it came to rest, in the middle of the window.</summary>
    public Image Middle => last;

    protected override void OnCreate()
    {
        foreach (var cell in Cells)
            cell.Sprite = Symbols[Chance.Int(0, Symbols.Count)];
        Place();
    }

    public void Begin()
    {
        isSpinning = true;
        IsAtRest = false;
    }

    /// <summary>Comes to rest with that symbol in the middle.</summary>
    public void End(Sprite symbol)
    {
        isSpinning = false;
        // At least so many steps that the cell for the wanted symbol has not come in at the top yet.
        var steps = (int)MathF.Ceiling(distance / Step) + Cells.Count / 2 + 1;
        last = Cells[(steps + Cells.Count / 2) % Cells.Count];
        wanted = symbol;
        Tween.Number(Object, distance, steps * Step, 0.4f, to =>
        {
            distance = to;
            Place();
        }).With(Ease.OutBack).OnEnd(() => (IsAtRest, wanted) = (true, null));
    }

    protected override void OnFrame()
    {
        if (!isSpinning)
            return;
        distance += Speed * Time.Delta;
        Place();
    }

    /// <summary>What leaves below comes back at the top as another symbol.</summary>
    void Place()
    {
        var length = Cells.Count * Step;
        for (var i = 0; i < Cells.Count; i++)
        {
            var y = (i * Step - distance) % length;
            y = (y < 0 ? y + length : y) - Step * (Cells.Count / 2);
            var cell = Cells[i];
            if (y > cell.Object.AnchoredPosition.Y + Step)
                cell.Sprite = wanted != null && cell == last ? wanted : Symbols[Chance.Int(0, Symbols.Count)];
            cell.Object.AnchoredPosition = new Vector2(0, y);
        }
    }
}
