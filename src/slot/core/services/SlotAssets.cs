using MobrixBase.AssetLoad;
using MobrixCommon.Util;

namespace Slot_Base;

/// <summary>The assets that a slot scene has loaded: hidden templates, atlases, texts and sounds, all under one asset type.</summary>
public static class SlotAssets
{
    public const int Type = 2;

    public static bool Has(string name) => AssetUtil.HasAsset(Type, name);

    public static void AddAtlasIfLoaded(string name)
    {
        if (Has(name))
            UISpriteAtlas.AddSpriteAtlas(name, Type);
    }

    /// <summary>The loaded object itself, not a copy; null when it is missing.</summary>
    public static SceneObject Find([ContentName("asset")] string name) => AssetUtil.GetAsset(Type, name) as SceneObject;

    /// <summary>An asset that a game can do without. If it was not loaded, this returns null and logs no error.</summary>
    public static T Optional<T>(string name) where T : class => Has(name) ? AssetUtil.GetAsset(Type, name) as T : null;

    /// <summary>
    /// Shows the loaded object in the middle of the parent and returns its component; null when one of them is missing.
    /// </summary>
    public static T Place<T>([ContentName("asset")] string name, SceneObject parent) where T : class
    {
        var loaded = Find(name);
        if (loaded == null)
            return null;
        TransformUtil.setChildParent(parent, loaded, false);
        return loaded.Get<T>();
    }

    /// <summary>Places the loaded object in the same way and then hides it. Its scripts have been created by then.</summary>
    public static T PlaceHidden<T>([ContentName("asset")] string name, SceneObject parent) where T : Component
    {
        var component = Place<T>(name, parent);
        if (component != null)
            component.Object.Active = false;
        return component;
    }

    /// <summary>Has the pictures below an object decoded before all others, because it will be shown in a moment.</summary>
    public static void PreparePictures(SceneObject below)
    {
        var images = below.GetAllBelow<Image>(hiddenToo: true).Select(image => image.Sprite);
        var digits = below.GetAllBelow<TextBlock>(hiddenToo: true).SelectMany(text => text.Font?.Pictures?.Values.ToArray() ?? []);
        foreach (var texture in images.Concat(digits).Select(sprite => sprite?.Texture).Distinct())
            texture?.PrepareFirst();
    }

    /// <summary>The scene's UI layer of that drawing order.</summary>
    public static SceneObject Layer(int order) => TransformUtil.getChildObj(SceneObject.Find("UI_Root"), $"UI Canvas/{order}");
}
