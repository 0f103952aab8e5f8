namespace Slot_Base;

/// <summary>The pictures of the speech bubbles beside activity buttons, by the number of the style in the layout.</summary>
static class TipBubble
{
    /// <summary>The first style whose arrow picture points to the left. In all styles before it, the arrow points down.</summary>
    public const int FirstWithSideArrow = 5;

    public static void SetSprites(int style, Image background, Image arrow)
    {
        var (backgroundSprite, arrowSprite) = style switch
        {
            1 => ("QV_rw_tips_bg", "QV_rw_tips_bg2"),
            2 => ("QV_game2_tips_bg", "QV_game2_tips_bg_2"),
            3 => ("QV_game3_tips_bg", "QV_game3_tips_bg_2"),
            4 => ("QV_hy_yd_tips", null),
            _ => ("QV_lb_tips_bg", "QV_lb_tips_bg2"),
        };
        UISpriteFrame.SetSpriteByBorder(backgroundSprite, background, 20, 2, 20, 2);
        if (arrowSprite != null)
            SlotUi.SetHostSprite(arrow, arrowSprite);
    }
}
