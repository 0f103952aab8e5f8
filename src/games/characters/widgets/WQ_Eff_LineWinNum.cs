namespace Characters;

public class WQ_Eff_LineWinNum : CascadeWinNumber;
