/*
 * Provides the shared reel speed overlay under this game's own type.
 */
namespace Thunder;

public class TestOnGUI : ReelSpeedOverlay;
