namespace Bench;

/// <summary>
/// One figure that matters. Add a class with a name and what it measures; <c>./bench</c> finds it.
/// Figures are ratios to a plain yardstick of the same run, so that they mean the same on every machine.
/// </summary>
abstract class Figure
{
    public abstract string Name { get; }

    /// <summary>The text to print. What takes minutes writes each part itself as soon as it is measured, and returns the last one.</summary>
    public abstract string Measure();
}
