/*
 * Rewrites a content tree into a new one in which repeats, used templates, classes, {placeholders}
 * and $colours are resolved. Element copies a node and passes its children to AddChildren, which
 * sends each to Repeat, to Use or back to Element. Use and basedOn both go through Merge, which
 * expands the named template by Root and then lays the user's attributes and children over it.
 * Text fills in attribute values on the way. The results are freshly made nodes, so later steps
 * may change them in place while the library's trees stay as they were for the next use.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;

namespace Packer;

/// <summary>
/// Turns a content tree as people write it into plain elements: classes and colours looked up, repeats and used templates
/// written out. What names mean is decided by the group of the file that begins the tree, so a game can give shared
/// templates its own looks.
/// </summary>
sealed partial class Expander(Library library, Group group)
{
    /// <summary>
    /// Limits how deep Merge calls may nest, through Use and basedOn together; the 25th level is
    /// reported as a template that uses itself.
    /// </summary>
    const int MaxDepth = 24;

    int depth;

    /// <summary>
    /// A hyphen belongs to the name, so "$red-dark" is looked up whole and not as "$red".
    /// </summary>
    [GeneratedRegex(@"\$([A-Za-z][\w-]*)")]
    private static partial Regex Color();

    public Node Template(Source template)
    {
        if (template.Node["name"] != null)
            throw template.Node.Error("a template is named after its file");
        var root = Root(template, new Placeholders());
        // Nobody gives children to a template that stands alone, so its Children element is just
        // taken out.
        InsertChildren(root, []);
        root.Attributes.Insert(0, new("name", template.Name));
        return root;
    }

    /// <summary>Expands a tree that is no template, such as a list of pictures or a clip.</summary>
    public Node Tree(Node root) => Element(root, Placeholders.None);

    Node Element(Node from, Placeholders values)
    {
        // The copy keeps file and line, so that errors found later still point to the place in the
        // content.
        var made = new Node(from.Name) { File = from.File, Line = from.Line };
        foreach (var (key, value) in from.Attributes)
            if (key != "class")
                made.Attributes.Add(new(key, Text(value, from, values)));
        // Classes come after the element's own attributes, because AddClasses fills in only what
        // is still missing.
        if (from["class"] is { } classes)
            AddClasses(made, Text(classes, from, values), values);
        AddChildren(made, from, values);
        return made;
    }

    void AddChildren(Node to, Node from, Placeholders values)
    {
        foreach (var child in from.Children)
        {
            switch (child.Name)
            {
                case "Repeat": Repeat(to, child, values); break;
                case "Use": to.Children.Add(Use(child, values)); break;
                // A Children or with element also passes through here as a plain element; Merge
                // deals with it afterwards.
                default: to.Children.Add(Element(child, values)); break;
            }
        }
    }

    string Text(string text, Node at, Placeholders values)
    {
        // Placeholders go first, so that they can supply a colour's name: with tone="red",
        // "${tone}" becomes "$red" and is then looked up.
        text = values.Fill(text, at);
        return !text.Contains('$') ? text : Color().Replace(text, match =>
            library.Color(group, match.Groups[1].Value) ?? throw at.Error($"no palette has '{match.Value}'"));
    }

    /// <summary>The element's own attributes win, then those of the class named last.</summary>
    void AddClasses(Node to, string names, Placeholders values)
    {
        // Attributes already present are not overwritten, so the classes are taken from last to
        // first: with "a b", b sets its values and a adds the rest.
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse())
        {
            var style = library.Class(group, name) ?? throw to.Error($"no style file has a class '{name}'");
            foreach (var (key, value) in style.Attributes)
                if (key != "class" && to[key] == null)
                    to.Attributes.Add(new(key, Text(value, style, values)));
            // The classes that a style builds on follow directly after it, so with "a b" those of
            // b still win over a.
            if (style["class"] is { } more)
                AddClasses(to, more, values);
        }
    }

    Node Use(Node use, Placeholders values)
    {
        var name = Text(use["template"] ?? throw use.Error("Use needs a template"), use, values);
        var template = library.Find(group, "template", name) ?? library.Find(group, "shapes", name)
            ?? throw use.Error($"there is no template '{name}'");
        var root = Merge(template, use, "template", values);
        // Merge has already dealt with a given name, as with other attributes.
        if (use["name"] == null)
            root.Attributes.Add(new("name", name));
        return root;
    }

    /// <summary>
    /// A root with basedOn extends that template under its own element name. Naming itself, it extends the next one of that name.
    /// </summary>
    Node Root(Source template, Placeholders values)
    {
        var own = template.Node;
        if (own["basedOn"] is not { } name)
            return Element(own, values);
        var groups = library.Reach(group);
        // Skipping the groups up to and including the template's own keeps it from finding itself.
        if (name == template.Name)
            groups = groups.SkipWhile(g => g != template.Pack.Group).Skip(1);
        var based = groups.Select(g => library.Own(g, "template", name)).FirstOrDefault(found => found != null);
        var merged = Merge(based ?? throw own.Error($"there is no template '{name}'"), own, "basedOn", values);
        // The merged root has the base's element name and position, so its contents move to a node
        // with those of the extending template.
        var root = new Node(own.Name) { File = own.File, Line = own.Line };
        root.Attributes.AddRange(merged.Attributes);
        root.Children.AddRange(merged.Children);
        return root;
    }

    /// <summary>The template with the attributes and children of the element that names it.</summary>
    Node Merge(Source template, Node user, string nameKey, Placeholders values)
    {
        if (++depth > MaxDepth)
            throw user.Error($"'{template.Name}' uses itself");
        // There is no outer scope here: the template sees only what its user passes on, not the
        // placeholders around the user.
        var given = new Placeholders();
        foreach (var (key, value) in user.Attributes)
            if (key != nameKey)
                given[key] = Text(value, user, values);
        var root = Root(template, given);
        // The level ends before the user's own children are expanded below, so they don't count as
        // nested in this template.
        depth--;
        foreach (var (key, value) in user.Attributes)
        {
            // An attribute that filled a placeholder has done its work and is not set on the root
            // too. With label="Play" at="0,5" and a template that uses only {label}, just "at"
            // reaches the root. Used is complete only after Root has run, so this loop must follow
            // it.
            if (key == nameKey || given.Used.Contains(key))
                continue;
            root.Attributes.RemoveAll(a => a.Key == key);
            root.Attributes.Add(new(key, Text(value, user, values)));
        }
        var added = new Node(user.Name);
        // These children belong to the user, so they are expanded with the user's values and not
        // with those given to the template.
        AddChildren(added, user, values);
        // Children named "with" go to the end of the root in any case; the others do so only if
        // the template has no Children element.
        var isPlaced = InsertChildren(root, added.Children.FindAll(child => child.Name != "with"));
        root.Children.AddRange(added.Children.Where(child => !isPlaced || child.Name == "with"));
        return root;
    }

    /// <summary>Replaces the element &lt;Children /&gt; by the objects; false when the tree has no such element.</summary>
    static bool InsertChildren(Node tree, List<Node> objects)
    {
        // Direct children are searched before deeper ones, and the search ends at the first match,
        // so one call replaces one element at most.
        var at = tree.Children.FindIndex(child => child.Name == "Children");
        if (at < 0)
            return tree.Children.Exists(child => InsertChildren(child, objects));
        tree.Children.RemoveAt(at);
        tree.Children.InsertRange(at, objects);
        return true;
    }

    void Repeat(Node to, Node repeat, Placeholders values)
    {
        // The attributes are filled in on a copy, since the same Repeat may be expanded again with
        // other values. Its children stay unexpanded until each round has its counters.
        var filled = new Node(repeat.Name) { File = repeat.File, Line = repeat.Line };
        filled.Attributes.AddRange(repeat.Attributes.Select(a => KeyValuePair.Create(a.Key, Text(a.Value, repeat, values))));
        filled.Children.AddRange(repeat.Children);
        repeat = filled;
        var of = repeat["of"]?.Split(',', StringSplitOptions.TrimEntries);
        var count = of?.Length ?? 0;
        if (of == null && !int.TryParse(repeat.Text("count"), out count))
            throw repeat.Error("Repeat needs a count, or a list in of");
        // By default everything is in one row; the lower bound of 1 keeps a count of 0 from
        // failing the check below.
        var columns = repeat.Int("columns", Math.Max(1, count));
        if (columns < 1)
            throw repeat.Wrong("columns", "a number above 0");
        var step = repeat.Floats("step") switch
        {
            [] => Vector2.Zero,
            [var x] => new Vector2(x, 0),
            [var x, var y] => new Vector2(x, y),
            _ => throw repeat.Wrong("step", "two numbers"),
        };
        // In a single row the step applies in both x and y, so that the row may slant.
        var isGrid = columns < count;
        // The column and row of the far corner, counted from 0. Seven items in 3 columns give (2,
        // 2), so a centred step of 10,20 starts at (-10, -20).
        var last = new Vector2(Math.Min(count, columns) - 1, isGrid ? (count - 1) / columns : count - 1);
        var start = repeat.Bool("center") ? -step * last / 2 : Vector2.Zero;
        for (var i = 0; i < count; i++)
        {
            var (row, column) = (i / columns, i % columns);
            // Names that are not set here are looked up in the outer values, and an inner Repeat
            // hides the counters of an outer one.
            var inner = new Placeholders(values)
            {
                ["i"] = Write(i),
                ["n"] = Write(i + 1),
                ["row"] = Write(row),
                ["column"] = Write(column),
                ["of"] = of?[i] ?? Write(i),
            };
            // Marks where this round's elements begin, so that earlier siblings are not shifted
            // again.
            var first = to.Children.Count;
            AddChildren(to, repeat, inner);
            var by = start + step * new Vector2(column, isGrid ? row : column);
            if (by != Vector2.Zero)
                foreach (var child in to.Children.Skip(first))
                    Shift(child, by);
        }
    }

    static void Shift(Node node, Vector2 by)
    {
        // The offset is added to the element's own position, and z is kept. The invariant culture
        // matters, as a decimal comma would break the list of numbers.
        var at = node.Vector3("at", default);
        node.Attributes.RemoveAll(a => a.Key == "at");
        node.Attributes.Add(new("at", string.Create(CultureInfo.InvariantCulture, $"{at.X + by.X},{at.Y + by.Y},{at.Z}")));
    }

    static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
