namespace Thunder;

/// <summary>Marks the thunder god's figure.</summary>
public class Torvax_Eff_TorvaxModel : Script;
