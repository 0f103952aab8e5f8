namespace Engine;

/// <summary>Gives a whole tree a place of its own in the drawing order, whatever stands around it.</summary>
public interface IOrdered
{
    /// <summary>Higher ones are drawn later; equal ones in tree order.</summary>
    int Order { get; set; }
}
