using MobrixBase.AssetLoad;

public static partial class CommonMethod
{
    const int SceneAssets = 2;

    /// <summary>Raises the sorting order of a tree by that of its parent's canvas.</summary>
    public static void AjustOrder(SceneObject go)
    {
        var canvas = go == null || go.Parent == null ? null : go.Parent.Get<Canvas>();
        if (canvas != null)
            AjustOrder(go, canvas.Order);
    }

    public static void AjustOrder(SceneObject go, int iBaseOrder) => SortingOrder.Raise(go, iBaseOrder);

    /// <summary>
    /// Shows the sprite of that name: from the registered atlases, else from the downloaded textures, else from what the scene loaded.
    /// </summary>
    public static void ChangeSpriteFromAssets(Image image, [ContentName("sprite")] string strSpriteName, bool bAutoAjustSize)
    {
        if (image == null || FindSprite(strSpriteName) is not { } sprite)
            return;
        image.Sprite = sprite;
        if (bAutoAjustSize)
            image.SetNativeSize();
    }

    static Sprite FindSprite(string name)
    {
        if (UISpriteAtlas.HasSprite(name))
            return UISpriteAtlas.GetSprite(name);
        var cache = CacheManage.GetInstance();
        if (cache.GetCache<Texture>(name) is { } cached)
            return Sprite.Whole(cached, name);
        switch (AssetUtil.GetAsset(SceneAssets, name))
        {
            case Sprite sprite:
                return sprite;
            case Texture texture:
                cache.AddCache(name, texture);
                return Sprite.Whole(texture, name);
            default:
                return null;
        }
    }
}
