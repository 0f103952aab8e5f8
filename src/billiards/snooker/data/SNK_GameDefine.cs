namespace Billiards;

/// <summary>The inside messages that snooker adds to those of <see cref="EB_GameDefine"/>.</summary>
public static class SNK_GameDefine
{
    public const string CLICK_SURRENDER = "onClick_surrender";

    /// <summary>With the ball's object.</summary>
    public const string TEST_MOVE_COLOR_BALL = "test_move_color_ball";
}
