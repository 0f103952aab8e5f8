using MobrixCommon.Util;

namespace Billiards;

/// <summary>Puts panels on the canvases. One that the packs lack raises an exception, which leads back to the lobby.</summary>
public abstract partial class CueScene
{
    /// <param name="name">Null keeps the template's.</param>
    protected static SceneObject PlaceLayer([ContentName("asset")] string asset, string name, [ContentName("child")] string canvas)
    {
        var layer = TableLook.Template(asset);
        layer.Name = name ?? layer.Name;
        return PutOnTop(layer, canvas);
    }

    /// <summary>A panel whose own drawing orders count from its canvas's.</summary>
    protected static T PlaceOverlay<T>([ContentName("asset")] string asset, string name, [ContentName("child")] string canvas)
        where T : Component, new()
    {
        var panel = PlaceLayer(asset, name, canvas).GetOrAdd<T>();
        CommonMethod.AjustOrder(panel.Object);
        return panel;
    }

    /// <summary>A layer that makes its own contents.</summary>
    protected static T PlaceEmpty<T>(string name, [ContentName("child")] string canvas) where T : Component, new()
    {
        var layer = PutOnTop(new SceneObject(name), canvas).Add<T>();
        CommonMethod.AjustOrder(layer.Object);
        return layer;
    }
}
