using System.Collections;

namespace Engine;

/// <summary>A component that makes a move of its game for a walk, with the pointer, where a list of taps cannot.</summary>
public interface IWalkPlayer
{
    /// <summary>
    /// Makes one step of the move; called before each frame. Throws a <see cref="WalkException"/> when the move is impossible.
    /// </summary>
    IEnumerable Play(string move);
}
