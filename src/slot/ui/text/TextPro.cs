namespace Game_Logic.S_Game.Rewrite.Text;

/// <summary>
/// A text with pictures in it. The pictures are its child objects, and each is placed where a quad tag leaves room for it.
/// </summary>
public class TextPro : Engine.Text
{
    public record struct SpriteInfo(Sprite sprite, Vector2 size);

    /// <summary>The placement of each picture, in the order of the text.</summary>
    public ImageSetting[] szImage = [];

    readonly List<SpriteInfo> m_listSpriteInfo = [];

    protected override void OnStart()
    {
        base.OnStart();
        if (!Wrap)
            Log.Warning("TextPro needs set [horizontalOverflow] to [Wrap].");
        if (Truncate)
            Log.Warning("TextPro needs set [verticalOverflow] to [Overflow]."
                + "This can block <quad/> height calculation error in some cases. ");
        Wrap = true;
        Truncate = false;
    }

    public void AddImage(SpriteInfo spriteInfo)
    {
        var index = m_listSpriteInfo.Count;
        m_listSpriteInfo.Add(spriteInfo);
        var child = index < Object.Children.Count ? Object.Children[index] : new SceneObject("", Object);
        child.Name = $"Image-{spriteInfo.sprite.Name}";
        child.Active = true;
        child.Size = spriteInfo.size;
        var image = child.GetOrAdd<Image>();
        image.Sprite = spriteInfo.sprite;
        image.Touchable = false;
    }

    public void AddImages(IEnumerable<SpriteInfo> spriteInfos)
    {
        foreach (var spriteInfo in spriteInfos)
            AddImage(spriteInfo);
    }

    public void ClearImages()
    {
        m_listSpriteInfo.Clear();
        foreach (var child in Object.Children)
            child.Active = false;
    }

    protected override void OnFrameEnd()
    {
        base.OnFrameEnd();
        var next = 0;
        foreach (ref readonly var cell in Cells)
            if (cell.IsPicture && next < m_listSpriteInfo.Count)
                Place(next++, cell.Min);
    }

    void Place(int picture, Vector2 lowerLeft)
    {
        var setting = picture < szImage.Length ? szImage[picture] : default;
        var child = Object.Children[picture];
        // If the text is shrunk to fit its rectangle, the pictures shrink with it.
        var middle = lowerLeft + (child.Size / 2 - new Vector2(setting.fOffsetX, setting.fOffsetY)) * FitScale;
        child.LocalPosition = new Vector3(middle, child.LocalPosition.Z);
        child.LocalScale = new Vector3((setting.fSpriteScale == 0 ? 1 : setting.fSpriteScale) * FitScale);
    }
}
