namespace Slot_Base;

/// <summary>A component by which the object pool can find copies of effects that have no script of their own.</summary>
public sealed class PooledEffect : Script;
