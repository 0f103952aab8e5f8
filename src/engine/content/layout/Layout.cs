using System.Numerics;

namespace Engine;

/*
A layout is one XML file for one template. Each element is an object, named after its main component:

    <CandyPanel size="1280x720">
      <Image name="Back" sprite="candy-back" fill="0" />
      <Button name="BtnSpin" sprite="btn-green" at="0,40" size="220x90" pin="bottom" click="Spin" bind="m_btnSpin">
        <Text class="caption" fill="8">SPIN</Text>
        <with>
          <ClickSound clip="sound:ui-click" />
        </with>
      </Button>
      <Repeat count="5" step="100,0" center="true">
        <Object name="Cell{n}" size="96x96" bind="m_cells[]" />
      </Repeat>
      <Use template="money-plate" name="Gold" at="-20,-20" pin="top-right" icon="coin" />
    </CandyPanel>

PLACEMENT. Lengths are design pixels, x right, y up; numbers are separated by commas, blanks or an x.
  at="x,y" or "x,y,z"   from the anchor to the object's pivot
  size="200x60"         in a stretched direction: the size added to the parent's. Without it a picture has its native size
  anchor="top-right"    left, right, top, bottom, center; wide and tall stretch ("top-wide"); or "x,y", or two corners
  pivot="left"          the point that is placed, and the centre of rotation and scaling; center by default
  pin="top-right"       anchor and pivot in one
  fill="0"              stretched over the parent with margins: one, "sides,ends" or "left,bottom,right,top"
  turn="15" scale="1.2" angles="x,y,z"    degrees, anticlockwise
  name, active="false", layer="5"         a name left out is the element's; the root's is the file's

MEMBERS. Every other attribute sets a public member of the main component.
  What a button or another component that draws nothing doesn't have (sprite, color …) goes to an Image beside it.
  <Object> has no main component. <with> holds further components as elements; every other child is an object.
  Values: numbers, true, names of an enumeration, #RRGGBB, vectors; lists are separated by commas, or by semicolons
  where items have commas. In <with>, a list of groups is written as child elements named after the list.
  Objects: a path ("Bar/Handle") that starts here, beside or above, else anywhere in the file; "." and ".." work.
  Handlers: click="CloseMenu" calls that operation on the nearest script, here or above, that has it.
  Assets: by name (sprite="coin"); where a script's member is set, with the kind: icon="sprite:coin", "font:", "clip:",
  "template:" and so on. They come from the file's own group, then from those that the group uses, then from the kit.

BINDING. bind="m_btnSpin" gives the object, or its component of the field's class, to the nearest script above
  with that field. "Class.m_field" picks the script, "m_cells[2]" a place in a list, "m_cells[]" the next one.
  Several targets are separated by blanks. A script takes what is on its own object with m_button=".".

SHORTHANDS, expanded by the packer before anything else:
  class="title big"     takes what the elements <title …/> and <big …/> in the group's .style files set; what the object sets wins
  $gold                 in any attribute: a colour or text of the <palette …/> in a style file
  <Repeat count="12" columns="4" step="100,-90" center="true">   the content so many times, each one step further;
                        in its attributes {i} counts from 0, {n} from 1, {row} and {column} from 0, {i+5} adds;
                        of="red,green" in place of count gives {of}
  <Use template="money-plate" icon="coin">   another template in this place. Attributes that it writes as {icon} or, with
                        a value to fall back on, {icon=gem} are filled in; all others go to its root, children are added
                        at its end, or where it says <Children />
  <WolfRules basedOn="Slot_Base_RulePanel">   on a file's root: the same as Use, but the root keeps its own component.
                        With the file's own name it means the template of that name in the groups that this one uses
*/

/// <summary>Builds objects from layouts. No script is created before all members and bindings are set.</summary>
public sealed class Layout
{
    /// <summary>
    /// A component and the element that sets it up. Where two components share an element, Takes selects the attributes that belong
    /// to this one.
    /// </summary>
    sealed record Part(SceneObject Object, Component Component, Node Node, bool IsOwnElement, Func<string, bool> Takes = null);

    readonly LayoutScope scope;
    readonly bool withoutScripts;
    readonly List<Part> parts = [];
    readonly List<(SceneObject Object, INativeSize Picture)> unsized = [];

    Layout(ILinks links, bool withoutScripts)
    {
        scope = new LayoutScope(links, withoutScripts);
        this.withoutScripts = withoutScripts;
    }

    /// <summary>
    /// Builds a template: one hidden object outside the scene, whose scripts are not created. Copy it, or move it below another
    /// object and show it.
    /// Throws a <see cref="ContentException"/> with file and line when something in it is invalid.
    /// </summary>
    public static SceneObject Build(Node template, ILinks links = null) => Build(template, links, false);

    /// <summary>Builds a template and leaves out scripts that this program doesn't know, to find the errors in everything else.</summary>
    public static SceneObject Check(Node template, ILinks links) => Build(template, links, true);

    /// <summary>Builds a scene in the same way, without adding its objects to the running scene.</summary>
    public static IReadOnlyList<SceneObject> CheckScene(Node scene, ILinks links, bool withoutScripts = true) =>
        Create(scene, links, withoutScripts);

    /// <summary>Puts the children of a scene file at the top of the scene.</summary>
    public static void BuildScene(Node scene, ILinks links = null) => SceneObject.EnterAll(Create(scene, links, false));

    static SceneObject Build(Node template, ILinks links, bool withoutScripts)
    {
        var layout = new Layout(links, withoutScripts);
        var root = layout.Create(template, null);
        layout.Finish();
        root.FinishAsTemplate();
        return root;
    }

    static List<SceneObject> Create(Node scene, ILinks links, bool withoutScripts)
    {
        var layout = new Layout(links, withoutScripts);
        var roots = scene.Children.ConvertAll(child => layout.Create(child, null));
        layout.Finish();
        return roots;
    }

    SceneObject Create(Node node, SceneObject parent)
    {
        var o = SceneObject.Begin(node.Text("name", node.Name));
        var isUnsized = Placement.Apply(o, node);
        if (parent is not null)
            o.Enter(parent);
        AddOwn(o, node);
        if (isUnsized && o.Get<INativeSize>() is { } picture)
            unsized.Add((o, picture));
        foreach (var child in node.Children)
        {
            if (child.Name == "with")
                child.Children.ForEach(extra => AddExtra(o, extra));
            else
                Create(child, o);
        }
        return o;
    }

    /// <summary>Adds the element's main component, and an Image if the element has attributes that only an Image takes.</summary>
    void AddOwn(SceneObject o, Node node)
    {
        if (node.Name == "Object")
        {
            parts.Add(new Part(o, null, node, true));
            return;
        }
        var type = Find(node);
        var mayNeedImage = type == null || !type.IsSubclassOf(typeof(Graphic));
        if (mayNeedImage && node.Attributes.Exists(a => IsForImage(a.Key)))
            parts.Add(new Part(o, o.Add<Image>(), node, true, IsForImage));
        if (type != null)
            parts.Add(new Part(o, o.Add(type), node, true, key => !mayNeedImage || !IsForImage(key)));

        bool IsForImage(string key) =>
            !Placement.Has(key) && (type == null || Fields.Find(type, key) == null) && Fields.Find(typeof(Image), key) != null;
    }

    void AddExtra(SceneObject o, Node node)
    {
        if (Find(node) is { } type)
            parts.Add(new Part(o, o.Add(type), node, false));
    }

    /// <summary>The component class that an element names; null only for scripts that the packer doesn't know.</summary>
    Type Find(Node node) =>
        ComponentTypes.Find(node.Name) ?? (withoutScripts ? null : throw node.Error($"there is no component named '{node.Name}'"));

    void Finish()
    {
        foreach (var part in parts)
        {
            if (part.Node["bind"] != null && (part.Takes == null || part.Takes("bind")))
                Binding.Apply(part.Object, part.IsOwnElement ? null : part.Component, part.Node, withoutScripts);
            if (part.Component is not null)
                Members.Set(part.Component, part.Node, part.IsOwnElement, part.Takes, scope);
            else if (part.Node.Attributes.Find(a => !Placement.Has(a.Key)).Key is { } unknown)
                throw part.Node.Error($"an Object without component has nothing named '{unknown}' to set");
        }
        foreach (var (o, picture) in unsized)
        {
            var before = o.SizeDelta;
            picture.SetNativeSize();
            // Along an axis that a member has stretched, as a slider stretches its bar, the native size does not apply.
            o.SizeDelta = new Vector2(
                o.AnchorMin.X == o.AnchorMax.X ? o.SizeDelta.X : before.X,
                o.AnchorMin.Y == o.AnchorMax.Y ? o.SizeDelta.Y : before.Y);
        }
    }
}
