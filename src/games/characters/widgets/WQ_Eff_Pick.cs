namespace Characters;

/// <summary>The sparkle where the pointer was released. Its layout hides it after a second.</summary>
public class WQ_Eff_Pick : Script;
