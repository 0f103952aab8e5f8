using System.Collections;

namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Copies the whole tree with all that a layout can set; references inside the tree point into the copy.
    /// Private state, handlers bound at run time, routines and tweens start empty. The name gets "(Clone)".
    /// </summary>
    public SceneObject Copy(SceneObject parent = null)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyTree(copies);
        copy.Name += "(Clone)";
        foreach (var (from, to) in copies)
            if (from is Component component)
                CopyFields(component, (Component)to, Twin);
        copy.Enter(parent);
        return copy;

        object Twin(object one) => one != null && copies.TryGetValue(one, out var other) ? other : one;
    }

    SceneObject CopyTree(Dictionary<object, object> copies)
    {
        var copy = new SceneObject
        {
            Name = Name,
            Layer = Layer,
            active = active,
            position = position,
            rotation = rotation,
            scale = scale,
            anchored = anchored,
            size = size,
            sizeDelta = sizeDelta,
            anchorMin = anchorMin,
            anchorMax = anchorMax,
            pivot = pivot,
        };
        copies[this] = copy;
        foreach (var component in components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType());
            twin.Object = copy;
            copy.components.Add(twin);
            copies[component] = twin;
        }
        foreach (var child in children)
        {
            var twin = child.CopyTree(copies);
            twin.building = false;
            twin.Parent = copy;
            copy.children.Add(twin);
        }
        return copy;
    }

    internal static void CopyFields(object from, object to, Func<object, object> twin)
    {
        foreach (var field in Fields.Of(from.GetType()))
        {
            if (field.IsPlain)
                field.Share(from, to);
            else
                field.Set(to, CopyValue(field.Get(from), twin));
        }
    }

    static object CopyValue(object value, Func<object, object> twin)
    {
        switch (value)
        {
            case null or string or Asset or ValueType:
                return value;
            case ICopied own:
                return own.Copy(twin);
            case Array array:
                var copied = (Array)array.Clone();
                for (var i = 0; i < copied.Length; i++)
                    copied.SetValue(CopyValue(copied.GetValue(i), twin), i);
                return copied;
            case IList list:
                var items = (IList)Activator.CreateInstance(list.GetType());
                foreach (var item in list)
                    items.Add(CopyValue(item, twin));
                return items;
            default:
                return twin(value);
        }
    }
}
