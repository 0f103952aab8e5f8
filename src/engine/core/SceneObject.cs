namespace Engine;

/// <summary>
/// A named node of the scene with children, components, a place in space and a rectangle.
/// A destroyed object equals null, so compare with == and never with ?. or ??.
/// </summary>
public sealed partial class SceneObject
{
    // Replaced instead of changed on a removal, since hooks may remove components while the list is iterated.
    List<Component> components = [];
    readonly List<SceneObject> children = [];
    bool active = true;
    // Ending: OnHide and OnDestroy are running. The object is still there, but can no longer be shown or moved.
    bool ending, destroyed;
    // Part of a copy or layout under construction: no script is created until the whole tree enters the scene.
    bool building;
    // ActiveInTree has changed, and the components' hooks have not run yet.
    bool hooksPending;

    public SceneObject(string name, SceneObject parent = null)
    {
        Name = name;
        Enter(parent);
    }

    SceneObject() => building = true;

    /// <summary>Creates an object for building a whole tree in code: no script in it is created before <see cref="Enter"/>.</summary>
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
            if (!value)
                JustClosed.Note(this);
            active = value;
            Refresh();
        }
    }

    /// <summary>Switched on itself and in all its parents.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>The frame in which <see cref="ActiveInTree"/> last became true.</summary>
    internal int ShownInFrame { get; private set; }

    /// <summary>The value of <see cref="ShownCount"/> then, which also tells the order within a frame.</summary>
    internal long ShownAt { get; private set; }

    /// <summary>How often any object has been shown so far.</summary>
    internal static long ShownCount { get; private set; }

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

    /// <summary>Part of a copy or layout whose members are being set: controls raise no change events meanwhile.</summary>
    internal bool IsBeingBuilt => building || (Parent is { } parent && parent.IsBeingBuilt);

    /// <summary>Ends the construction of a template: a hidden object that belongs to no scene until code moves it into one.</summary>
    internal void FinishAsTemplate()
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
            SetWorldTransform(position, rotation, scale);
        Refresh();
    }

    void Attach(SceneObject parent)
    {
        Parent = parent;
        Siblings.Add(this);
        UpdateRect();
        InvalidateWorld();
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

    /// <summary>Destroys the object at the end of the frame; until then it keeps working.</summary>
    public void Destroy() => Loop.DestroyLater(this);

    public void DestroyNow()
    {
        if (ending)
            return;
        JustClosed.Note(this);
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
        // OnDestroy may move a child elsewhere or add one.
        while (children.Find(child => !child.ending) is { } next)
            next.End();
        destroyed = true;
    }

    static readonly Stack<List<SceneObject>> listPool = new();

    /// <summary>
    /// Shows or hides the subtree after a change of Active or of the parent. All of it is marked before the first hook runs,
    /// so that a parent's hook finds its children shown, or hidden, like itself.
    /// </summary>
    void Refresh()
    {
        UpdateActiveInTree();
        CallHooks();
    }

    void UpdateActiveInTree()
    {
        var shown = active && !destroyed && !building && (Parent is null || Parent.ActiveInTree);
        if (shown == ActiveInTree)
            return;
        ActiveInTree = shown;
        if (shown)
            (ShownInFrame, ShownAt) = (Time.Frame, ++ShownCount);
        hooksPending = true;
        // A template that is shown without a parent becomes a root of the scene.
        if (shown && Parent is null && !Scenes.Roots.Contains(this))
            Scenes.Roots.Add(this);
        foreach (var child in children)
            child.UpdateActiveInTree();
    }

    /// <summary>Runs the pending OnShow or OnHide hooks of the subtree. The hooks may change the tree.</summary>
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
                all[i].Activate();
            else
                all[i].Deactivate();
        }
        if (children.Count == 0)
            return;
        // A hook may move children, so iterate over a pooled copy.
        var snapshot = listPool.Count > 0 ? listPool.Pop() : [];
        snapshot.AddRange(children);
        foreach (var child in snapshot)
        {
            if (ReferenceEquals(child.Parent, this))
                child.CallHooks();
        }
        snapshot.Clear();
        listPool.Push(snapshot);
    }

    public static bool operator ==(SceneObject a, SceneObject b) => ReferenceEquals(a, b) || (IsGone(a) && IsGone(b));
    public static bool operator !=(SceneObject a, SceneObject b) => !(a == b);
    public override bool Equals(object other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
    public override string ToString() => Path;

    static bool IsGone(SceneObject o) => o is null || o.destroyed;
}
