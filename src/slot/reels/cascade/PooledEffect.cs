namespace Slot_Base;

/// <summary>The handle by which the object pool keeps copies of an effect that has no script of its own.</summary>
public sealed class PooledEffect : Script;
