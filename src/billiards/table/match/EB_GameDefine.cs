namespace Billiards;

/// <summary>The inside messages of a table scene. Snooker posts the same ones.</summary>
public static class EB_GameDefine
{
    public enum EB_BEHAVIOR_10 { EB_BHV_GUIDE = 1001 }

    public const string CLICK_BALLSIDE = "onClick_ballSide";
    public const string CLICK_CHAT = "onClick_chat";
    public const string CLICK_SET = "onClick_set";
    public const string CLICK_RULE = "onClick_rule";
    /// <summary>Asks to leave the table. With the content <see cref="FromMainUI"/>, the player must confirm it first.</summary>
    public const string CLICK_QUIT = "onClick_quit", FromMainUI = "main_ui";
    /// <summary>Its content is <see cref="Regame"/> or <see cref="ChangeTable"/>.</summary>
    public const string CLICK_CONTINUE = "game_result_onClick_continue", Regame = "regame", ChangeTable = "change_table";
    public const string TIME_END = "player_time_end";
    /// <summary>Its content is the power, a float.</summary>
    public const string DRAG_TO_SHOOT = "drag_to_shoot";
    /// <summary>Its content is the ball's id.</summary>
    public const string BALL_TO_POCKET_BOTTOM = PhysicsManager.BallToPocketBottom;
    public const string ALL_BALLS_STOP = PhysicsManager.AllBallsStop;
    public const string CLOSE_CONNECT = "close_connect";
    public const string TRY_CONNECT = "try_connect";
    /// <summary>Its content is the bytes of the reply.</summary>
    public const string HANDLE_GET_RELIEF = "handle_get_relief";
    /// <summary>Its content is the award, a long.</summary>
    public const string LEVEL_UP_ANI = "show_level_up_ani";
    public const string GAME_RESULT_REAL_SHOW = "game_result_real_show";
    public const string SHOW_GUIDE_BY_STEP = "show_guide_step";
    public const string SHOW_GUIDE_END = "show_guide_end";
}
