using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>A line slot's table: the bets, and the values of its reels.</summary>
public abstract class LineTableItem : Slot_Active_TableItem
{
    readonly Dictionary<int, Sprite> sprites = [];

    public static LineTableItem Current => GDUtil.TableItem<LineTableItem>();

    public abstract LineReelSetup Reels { get; }

    public int GetRandomId(int iColOrder) => Pick(Reels.Strips[iColOrder]);

    /// <summary>A copy of one of the idle boards.</summary>
    public int[] GetRandomResult() => [.. Pick(Reels.IdleBoards)];

    /// <summary>Looked up once, so that spinning builds no names.</summary>
    public Sprite GetSprite(int symbol)
    {
        if (!sprites.TryGetValue(symbol, out var sprite))
            sprites[symbol] = sprite = UISpriteAtlas.GetSprite(string.Format(Reels.SpriteName, symbol));
        return sprite;
    }

    static T Pick<T>(T[] choices) => choices[Chance.Int(0, choices.Length)];
}
