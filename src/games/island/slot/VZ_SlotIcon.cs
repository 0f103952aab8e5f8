namespace GameLogic.Corvessa;

/// <summary>One cell of a reel.</summary>
public class VZ_SlotIcon : Script
{
    const int SymbolIds = 10;

    // Stored because a rolling reel changes its symbols several times a second.
    static readonly string[] sharpNames = [.. Enumerable.Range(0, SymbolIds).Select(id => $"Prop_{id}")];
    static readonly string[] blurredNames = [.. Enumerable.Range(0, SymbolIds).Select(id => $"Prop_xy_{id}")];

    public Image imageIcon;

    /// <param name="HD">Sharp; else blurred by motion.</param>
    public void SetIcon(int itemId, bool HD)
    {
        imageIcon.Sprite = UISpriteAtlas.GetSprite((HD ? sharpNames : blurredNames)[itemId]);
        imageIcon.SetNativeSize();
    }
}
