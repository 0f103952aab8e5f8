namespace Engine;

/// <summary>
/// The listeners of an event, called in the order of adding; one that is added twice runs twice.
/// A layout binds operations of scripts by name ("Close", "Pick(3)", several separated by semicolons):
/// those are copied with the tree. Handlers added at run time are not.
/// </summary>
public abstract class HandlerList : ILayoutValue
{
    private protected readonly record struct Entry(Delegate Handler, Component Script, string Operation, string Argument);

    // A new array for each change, so that handlers may change the list while it is iterated.
    private protected Entry[] Entries { get; private set; } = [];

    public void Clear() => Entries = [];

    /// <summary>Adds an operation of a script. If it takes an argument, it gets the one given here, or else the event's.</summary>
    public void Bind(Component script, string operation, string argument = null) => Add(new Entry(null, script, operation, argument));

    void ILayoutValue.Read(string text, LayoutScope scope)
    {
        foreach (var call in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var open = call.IndexOf('(');
            var operation = open < 0 ? call : call[..open];
            Bind(scope.WithOperation(operation), operation, open < 0 ? null : call[(open + 1)..].TrimEnd(')'));
        }
    }

    object ICopied.Copy(Func<object, object> twin)
    {
        var copy = (HandlerList)Activator.CreateInstance(GetType());
        foreach (var entry in Entries)
            if (entry.Operation != null)
                copy.Add(entry with { Script = (Component)twin(entry.Script) });
        return copy;
    }

    private protected void Add(in Entry entry) => Entries = [.. Entries, entry];

    private protected void Add(Delegate handler)
    {
        if (handler != null)
            Add(new Entry(handler, null, null, null));
    }

    private protected static void CallOperation(in Entry entry, object argument)
    {
        if (entry.Script != null && !Operations.Call(entry.Script, entry.Operation, entry.Argument ?? argument))
            Log.Error($"{entry.Script.GetType().Name} has no operation '{entry.Operation}'");
    }
}

public sealed class Handlers : HandlerList
{
    public void Add(Action handler) => base.Add(handler);

    public void Raise()
    {
        foreach (var entry in Entries)
        {
            try
            {
                if (entry.Handler is Action handler)
                    handler();
                else
                    CallOperation(entry, null);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}

/// <summary>Handlers that take an argument.</summary>
public sealed class Handlers<T> : HandlerList
{
    public void Add(Action<T> handler) => base.Add(handler);

    public void Raise(T value)
    {
        foreach (var entry in Entries)
        {
            try
            {
                if (entry.Handler is Action<T> handler)
                    handler(value);
                else
                    CallOperation(entry, value);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}
