namespace PelmaRosk;

/// <summary>The damage that one monster takes from a cluster of a symbol, or in all.</summary>
public readonly record struct MonsterHarm(int index, int Harm, int iconId = 0);
