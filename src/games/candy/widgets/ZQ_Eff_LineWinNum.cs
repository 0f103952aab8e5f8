/*
 * Names the shared cascade win number as this game's type, adding nothing.
 */
namespace Game_Logic.Zestorine.Scripts.Effect;

public class ZQ_Eff_LineWinNum : CascadeWinNumber;
