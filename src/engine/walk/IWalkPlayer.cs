using System.Collections;

namespace Engine;

/// <summary>A component that makes a move of its game for a walk, with the pointer, where a list of taps cannot.</summary>
public interface IWalkPlayer
{
    /// <summary>One step before each frame. Throws a <see cref="WalkException"/> when it cannot be done.</summary>
    IEnumerable Play(string move);
}
