namespace Engine;

/*
A controller says which clips an object has, in their order, and how one leads to the next. Each clip is a state:

    <controller name="leo" entry="idle">
      <clip name="idle"><breathe /></clip>
      <clip name="jump" then="idle"><part path="Body" move="0: 0 0; 0.3: 0 80 OutQuad; 0.6: 0 0 InQuad" /></clip>
      <clip name="burn_1" />
      <clip name="burn_2" wrap="loop"><flash path="Fire" /></clip>
      <state clip="leo-bow" name="bow" then="idle" />
      <go from="burn_1" to="burn_2" trigger="Tri_StartBurnLoop" />
      <go from="burn_2" to="idle" unless="B_Burns" at="end" />
      <layer name="face"> … clips, states and transitions of its own … </layer>
    </controller>

  entry="idle"       the state that starts by itself when the object is shown; the first one by default
  <clip …>           a clip as written anywhere, with then="…": the state that follows at its end
  <state clip="…">   a clip from a file of its own, with a name of its own if wanted
  <go from to>       a transition; without from it leads there from every other state of the layer
    trigger="…"      when that trigger is set, which it uses up
    if="…" unless="…"  when that switch is on, or off
    at="end"         only at the clip's end; the default when there is no condition
  <layer>            plays at the same time as the states before it; where both animate a property, the later layer wins
*/

/// <summary>Clips as states, and the transitions between them.</summary>
public sealed class Controller : Asset
{
    internal sealed class State(string name, Clip clip)
    {
        public string Name { get; } = name;
        public Clip Clip { get; } = clip;
        public List<Transition> Transitions { get; } = [];
    }

    internal sealed record Transition(State To, string Trigger, string If, string Unless, bool AtEnd);

    internal sealed record Layer(State[] States, State Entry);

    internal List<Layer> Layers { get; } = [];

    /// <summary>The triggers and switches that its transitions name.</summary>
    internal HashSet<string> Conditions { get; } = [];

    /// <summary>The clips of all layers, in the order of their states.</summary>
    public IReadOnlyList<Clip> Clips { get; private init; }

    public static Controller Read(Node node, ILinks links)
    {
        var layers = new List<Layer> { ReadLayer(node, links) };
        foreach (var child in node.Children)
            if (child.Name == "layer")
                layers.Add(ReadLayer(child, links));
        var controller = new Controller
        {
            Name = node.Text("name"),
            Clips = [.. layers.SelectMany(l => l.States).Select(s => s.Clip).Distinct()],
        };
        controller.Layers.AddRange(layers);
        foreach (var transition in layers.SelectMany(l => l.States).SelectMany(s => s.Transitions))
            controller.Conditions.UnionWith([transition.Trigger, transition.If, transition.Unless]);
        return controller;
    }

    static State ReadInlineState(Node node, ILinks links)
    {
        var name = node["name"] ?? throw node.Error("a clip of a controller needs a name");
        return new State(name, ClipReader.Read(node, links, "then"));
    }

    static State ReadLinkedState(Node node, ILinks links)
    {
        var clip = links.Require<Clip>("clip", node["clip"], node);
        return new State(node["name"] ?? clip.Name, clip);
    }

    static Layer ReadLayer(Node node, ILinks links)
    {
        var states = new List<State>();
        foreach (var child in node.Children)
        {
            if (child.Name == "clip")
                states.Add(ReadInlineState(child, links));
            else if (child.Name == "state")
                states.Add(ReadLinkedState(child, links));
            else if (child.Name is not ("go" or "layer"))
                throw child.Error($"a controller has clip, state, go and layer, no {child.Name}");
        }
        if (states.Count == 0)
            throw node.Error("there is no clip");
        foreach (var child in node.Children)
        {
            if (child["then"] != null)
            {
                var state = states.Find(s => s.Name == (child["name"] ?? child["clip"]));
                state.Transitions.Add(new Transition(Find(child, "then"), Trigger: null, If: null, Unless: null, AtEnd: true));
            }
            if (child.Name == "go")
                AddTransition(child);
        }
        return new Layer([.. states], node["entry"] == null ? states[0] : Find(node, "entry"));

        State Find(Node at, string attribute) =>
            states.Find(s => s.Name == at[attribute])
                ?? throw at.Wrong(attribute, "a state of this layer: " + string.Join(", ", states.Select(s => s.Name)));

        void AddTransition(Node go)
        {
            var to = Find(go, "to");
            var trigger = go["trigger"];
            var on = go["if"];
            var off = go["unless"];
            if (go["at"] is not (null or "end"))
                throw go.Wrong("at", "end");
            var hasCondition = trigger != null || on != null || off != null;
            var transition = new Transition(to, trigger, on, off, AtEnd: go["at"] != null || !hasCondition);
            if (go["from"] != null)
                Find(go, "from").Transitions.Add(transition);
            else
                foreach (var state in states)
                    if (state != to)
                        state.Transitions.Add(transition);
        }
    }
}
