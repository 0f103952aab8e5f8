#nullable enable
namespace Billiards.Solver;

/// <summary>How a ball rebounds from a surface.</summary>
/// <param name="Bounce">The share of the closing speed that it gives back.</param>
/// <param name="Friction">Sliding friction.</param>
sealed record Surface(double Bounce, double Friction);

/// <summary>How the cloth slows a ball. The two frictions are shares of gravity.</summary>
/// <param name="SpinFriction">Slows the spin about the upright axis, in radians per second squared.</param>
sealed record Cloth(int Layer, double SlidingFriction, double RollingFriction, double SpinFriction);
