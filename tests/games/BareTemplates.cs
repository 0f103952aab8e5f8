using MobrixBase.AssetLoad;

namespace Tests;

/// <summary>Templates without pictures, for a game's effect panel to run on.</summary>
static class BareTemplates
{
    const int SlotAssetType = 2;

    public static T Load<T>(string name) where T : Component, new()
    {
        var component = new SceneObject(name) { Active = false }.Add<T>();
        if (component is Script)
            Fill(component);
        AssetUtil.SetAsset(SlotAssetType, name, component.Object);
        return component;
    }

    /// <summary>Binds a bare child to each of the script's objects and engine components, as its layout would.</summary>
    public static void Fill(Component script)
    {
        var fields = script.GetType().GetFields();
        foreach (var field in fields.Where(field => field.FieldType.Namespace == nameof(Engine) && !field.FieldType.IsArray))
        {
            var child = new SceneObject(field.Name, script.Object);
            field.SetValue(script, field.FieldType == typeof(SceneObject) ? child : child.Add(field.FieldType));
        }
    }
}
