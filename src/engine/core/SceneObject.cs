namespace Engine;

/// <summary>
/// A named node of the scene with children, components, a place in space and a rectangle.
/// A destroyed object equals null, so compare with == and never with ?. or ??.
/// </summary>
public sealed partial class SceneObject
{
    // Replaced when one goes, as hooks may take some out while all are called.
    List<Component> components = [];
    readonly List<SceneObject> children = [];
    bool active = true;
    // Between them its scripts hear that it goes: it is still there, but nothing brings it back.
    bool ending, destroyed;
    // A copy or a layout under construction: nothing wakes until it enters the scene whole.
    bool building;
    // ActiveInTree has changed, and the components have not heard of it yet.
    bool hooksPending;

    public SceneObject(string name, SceneObject parent = null)
    {
        Name = name;
        Enter(parent);
    }

    SceneObject() => building = true;

    /// <summary>An object of which nothing wakes before <see cref="Enter"/>: for whoever builds whole trees.</summary>
    public static SceneObject Begin(string name) => new() { Name = name };

    public string Name { get; set; }
    public SceneObject Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The layer number that cameras and lights choose by (0 world, 5 UI).</summary>
    public int Layer { get; set; }

    /// <summary>Survives a scene change. Counts for objects without a parent.</summary>
    public bool Stays { get; set; }

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || ending)
                return;
            active = value;
            Refresh();
        }
    }

    /// <summary>Switched on itself and in all its parents.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>Puts a tree made with <see cref="Begin"/> into the scene; its scripts wake if it is switched on.</summary>
    public void Enter(SceneObject parent)
    {
        building = false;
        if (parent == null)
            Scenes.Roots.Add(this);
        else
            Attach(parent);
        Refresh();
    }

    /// <summary>Puts several trees at the top of the scene; all are there before the first script wakes.</summary>
    internal static void EnterAll(IReadOnlyList<SceneObject> trees)
    {
        foreach (var tree in trees)
        {
            tree.building = false;
            Scenes.Roots.Add(tree);
        }
        foreach (var tree in trees)
            if (tree.Parent is null)
                tree.Refresh();
    }

    /// <summary>Part of a copy or layout whose members are being set: no change in it is news to anyone.</summary>
    internal bool IsBeingBuilt => building || (Parent is { } parent && parent.IsBeingBuilt);

    /// <summary>Ends the construction of a template: a hidden object that belongs to no scene until code moves it into one.</summary>
    internal void Shelve()
    {
        active = false;
        building = false;
    }

    /// <summary>Moves the object below another one, or to the top with null, as its last child.</summary>
    public void SetParent(SceneObject parent, bool keepWorld = true)
    {
        if (ending || parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"{Path} cannot move below itself");
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Detach();
        Attach(parent);
        if (keepWorld)
            Place(position, rotation, scale);
        Refresh();
    }

    void Attach(SceneObject parent)
    {
        Parent = parent;
        Siblings.Add(this);
        ParentResized();
        Moved();
    }

    void Detach()
    {
        if (Parent is { } old)
            old.children.Remove(this);
        else
            Scenes.Roots.Remove(this);
        Parent = null;
    }

    /// <summary>The place among its siblings; later ones are drawn on top.</summary>
    [Runtime]
    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
        }
    }

    public void MoveFirst() => Index = 0;
    public void MoveLast() => Index = int.MaxValue;

    List<SceneObject> Siblings => Parent is { } parent ? parent.children : Scenes.Roots;

    /// <summary>Goes at the end of the frame; until then it works on.</summary>
    public void Destroy() => Loop.DestroyLater(this);

    public void DestroyNow()
    {
        if (ending)
            return;
        ending = true;
        active = false;
        Refresh();
        End();
        Detach();
    }

    void End()
    {
        ending = true;
        foreach (var component in components.ToArray())
            component.End();
        // Scripts may save a child or add one on the way.
        while (children.Find(child => !child.ending) is { } next)
            next.End();
        destroyed = true;
    }

    static readonly Stack<List<SceneObject>> spareWalks = new();

    /// <summary>
    /// Wakes or hides what the last change of a switch or a parent concerns. The whole subtree is marked before the first hook runs,
    /// so that a parent's hook finds its children shown, or hidden, like itself.
    /// </summary>
    void Refresh()
    {
        Mark();
        CallHooks();
    }

    void Mark()
    {
        var shown = active && !destroyed && !building && (Parent is null || Parent.ActiveInTree);
        if (shown == ActiveInTree)
            return;
        ActiveInTree = shown;
        hooksPending = true;
        // A template that is shown where it stands enters the scene with that.
        if (shown && Parent is null && !Scenes.Roots.Contains(this))
            Scenes.Roots.Add(this);
        foreach (var child in children)
            child.Mark();
    }

    /// <summary>Hooks may change the tree meanwhile.</summary>
    void CallHooks()
    {
        if (!hooksPending)
            return;
        hooksPending = false;
        var shown = ActiveInTree;
        var all = components;
        for (var i = 0; i < all.Count && ActiveInTree == shown; i++)
        {
            if (shown)
                all[i].Wake();
            else
                all[i].Sleep();
        }
        if (children.Count == 0)
            return;
        // A hook may move children, so walk over a copy; the lists are used again.
        var walk = spareWalks.Count > 0 ? spareWalks.Pop() : [];
        walk.AddRange(children);
        foreach (var child in walk)
        {
            if (ReferenceEquals(child.Parent, this))
                child.CallHooks();
        }
        walk.Clear();
        spareWalks.Push(walk);
    }

    public static bool operator ==(SceneObject a, SceneObject b) => ReferenceEquals(a, b) || (IsGone(a) && IsGone(b));
    public static bool operator !=(SceneObject a, SceneObject b) => !(a == b);
    public override bool Equals(object other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
    public override string ToString() => Path;

    static bool IsGone(SceneObject o) => o is null || o.destroyed;
}
