namespace Engine;

/// <summary>Several fields that belong together, for lists of them in a component: <c>class Row : FieldGroup</c>.</summary>
public abstract class FieldGroup : ICopied
{
    object ICopied.Copy(Func<object, object> twin)
    {
        var copy = Activator.CreateInstance(GetType());
        SceneObject.CopyFields(this, copy, twin);
        return copy;
    }
}
