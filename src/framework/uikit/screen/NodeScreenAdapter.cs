using System.Numerics;

/// <summary>
/// On a screen longer than 16:9, moves an object at its edge outward by a fraction of the extra length. The position is updated when
/// the screen changes.
/// </summary>
public sealed class NodeScreenAdapter : Script
{
    const float MIN_SCREEN_ADAPT_WIDTH = 1280, MAX_SCREEN_ADAPT_WIDTH = 1560, SCREEN_ADAPT_HEIGHT = 720;

    public enum DIR { NONE, LEFT, RIGHT, TOP, BOTTOM }

    Vector2? m_posOrg;
    DIR m_dir;
    float m_fPercent;

    /// <summary>Moves the object and keeps it there: its offset always counts from the position that it had at the first call.</summary>
    public static void SetAdapterInfo(SceneObject go, DIR moveDir, float fPercent)
    {
        var adapter = go.GetOrAdd<NodeScreenAdapter>();
        adapter.m_dir = moveDir;
        adapter.m_fPercent = fPercent;
        adapter.SetOffset();
    }

    /// <summary>Moves the object once, from its present position.</summary>
    public static void AddOffset(SceneObject go, DIR moveDir, float fPercent)
    {
        if (go != null)
            go.Position += GetOffset(moveDir, fPercent);
    }

    public static Vector3 GetOffset(DIR moveDir, float fPercent) => fPercent * moveDir switch
    {
        DIR.LEFT when !Screen.IsPortrait => new Vector3(-Extra, 0, 0),
        DIR.RIGHT when !Screen.IsPortrait => new Vector3(Extra, 0, 0),
        DIR.TOP when Screen.IsPortrait => new Vector3(0, Extra, 0),
        DIR.BOTTOM when Screen.IsPortrait => new Vector3(0, -Extra, 0),
        _ => Vector3.Zero,
    };

    /// <summary>The extra length at each end of the screen, in design pixels.</summary>
    static float Extra
    {
        get
        {
            var aspect = (float)Math.Max(Screen.Width, Screen.Height) / Math.Min(Screen.Width, Screen.Height);
            var length = Math.Clamp(aspect * SCREEN_ADAPT_HEIGHT, MIN_SCREEN_ADAPT_WIDTH, MAX_SCREEN_ADAPT_WIDTH);
            return (length - MIN_SCREEN_ADAPT_WIDTH) / 2;
        }
    }

    protected override void OnCreate() => m_posOrg = Object.AnchoredPosition;

    protected override void OnShow()
    {
        Screen.Resized += SetOffset;
        SetOffset();
    }

    protected override void OnHide() => Screen.Resized -= SetOffset;

    /// <summary>Applies the offset relative to the anchors, which follow the screen by themselves.</summary>
    void SetOffset()
    {
        if (m_posOrg is not { } start)
            return;
        var scale = Object.Parent == null ? Vector3.One : Object.Parent.WorldScale;
        var offset = GetOffset(m_dir, m_fPercent) / scale;
        Object.AnchoredPosition = start + new Vector2(offset.X, offset.Y);
    }
}
