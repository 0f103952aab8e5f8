namespace Fuzz;

/// <summary>Something that reads what comes from outside. Add a class, and the program and the tests find it.</summary>
public abstract class Target
{
    public abstract string Name { get; }

    /// <summary>Good inputs, from which bad ones are made.</summary>
    public abstract IReadOnlyList<byte[]> Samples { get; }

    /// <summary>Reads one input. Whatever this throws is a fault: state here what must hold for any input at all.</summary>
    public abstract void Read(byte[] input);

    /// <summary>How many inputs the tests try. Fewer where each costs files on disk.</summary>
    public virtual int ShortRun => 20_000;

    /// <summary>Bytes that reading may allocate, whatever the input.</summary>
    public virtual int Room => 16 * 1024;

    /// <summary>Further bytes that it may allocate for each byte of input.</summary>
    public virtual int RoomPerByte => 16;

    public static IReadOnlyList<Target> All { get; } = typeof(Target).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Target)) && !type.IsAbstract)
        .Select(type => (Target)Activator.CreateInstance(type))
        .OrderBy(target => target.Name, StringComparer.Ordinal)
        .ToList();
}
