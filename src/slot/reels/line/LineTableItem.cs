using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The table of a line slot: its bets and the set-up of its reels.</summary>
public abstract class LineTableItem : Slot_Active_TableItem
{
    readonly Dictionary<int, Sprite> sprites = [];

    public static LineTableItem Current => GDUtil.TableItem<LineTableItem>();

    public abstract LineReelSetup Reels { get; }

    public int GetRandomId(int iColOrder) => Pick(Reels.Strips[iColOrder]);

    /// <summary>A copy of a random board for an idle game.</summary>
    public int[] GetRandomResult() => [.. Pick(Reels.IdleBoards)];

    /// <summary>The sprite of a symbol. All sprites are found once, so that turning reels create no strings.</summary>
    public Sprite GetSprite(int symbol)
    {
        if (!sprites.TryGetValue(symbol, out var sprite))
            sprites[symbol] = sprite = UISpriteAtlas.GetSprite(string.Format(Reels.SpriteName, symbol));
        return sprite;
    }

    static T Pick<T>(T[] choices) => choices[Chance.Int(0, choices.Length)];
}
