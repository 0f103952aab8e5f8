namespace Billiards;

/// <summary>Numbers and names that the lobby and both table games share.</summary>
public static class BLD_Define
{
    public const int EightBall = 33, Snooker = 37;

    /// <summary>The number of eight-ball games that a player must have played before he can play snooker.</summary>
    public const int GamesThatOpenSnooker = 2;

    /// <summary>Asset types: what a scene loads for itself, and what the pre-loading scene keeps for all of them.</summary>
    public const int SceneAssets = 2, KeptAssets = 99;

    // Usage reports: their type, their values, and the codes of the game buttons.
    public const int BLD_BEHAVIOR_TYPE = 24;
    public const int HTTP_OK = 1, CLICK_GAME = 2;
    public const int CLICK_8BALL = 1, CLICK_SNOOKER = 2, CLICK_9BALL = 3;

    /// <summary>Each scene's tag in its loading reports.</summary>
    public const string LobbyTag = "bld_lobby", EightBallTag = "bld_8ball", SnookerTag = "bld_snooker";

    /// <summary>Inside message with the music switch's new state.</summary>
    public const string MUSIC_SWITCH_ON_OFF = "bld_music_switch_on_off";
}
