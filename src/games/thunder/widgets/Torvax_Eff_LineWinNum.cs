/*
 * Gives the shared cascade win number this game's own type.
 */
namespace Thunder;

public class Torvax_Eff_LineWinNum : CascadeWinNumber;
