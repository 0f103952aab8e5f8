/*
 * Adds nothing to UprightTopPanel; KD_GameScene attaches it by type.
 */
namespace Giant;

public class KD_TopPanel : UprightTopPanel;
