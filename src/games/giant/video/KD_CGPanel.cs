/*
 * Gives this game its own type of the shared panel.
 */
namespace Giant;

public class KD_CGPanel : OpeningVideoPanel;
