using MobrixBase.AssetLoad;

namespace PelmaRosk;

/// <summary>
/// One cell of the board: a flat picture while it falls, and a skeleton from its landing on. A scatter has only the skeleton.
/// </summary>
public class YR_Icon : FallingCell
{
    /// <summary>By symbol; made once, because every board asks for them.</summary>
    static readonly (string Skeleton, string Sprite)[] mainLooks = Looks("YR_spi_icon_", "yr_icon_");
    static readonly (string Skeleton, string Sprite)[] freeLooks = Looks("YR_spi_Free_icon_", "yr_free_icon_");

    public Skeleton m_SGIcon;

    [Runtime] public int m_iIconId;

    /// <summary>Its cell; -1 when it has none.</summary>
    [Runtime] public int m_iResultIndex = EmptyCell;

    Image m_imgIcon;
    bool hasFreeLook;

    public override void Init() => m_imgIcon = Object.Get<Image>();

    public void SetInfo(int iIconId, int iIndex, bool bIsStar)
    {
        m_bSetInfo = true;
        m_iIconId = iIconId;
        m_iResultIndex = iIndex;
        ShowRigmo(bIsStar || iIconId == ScatterId);
        Dress(YR_PlayerNode.Current is { HasFreeGames: true, IsFreeGame: true });
    }

    /// <summary>Changes the look, and neither what is shown nor a scatter's animation.</summary>
    public void SetIconType(bool bFree)
    {
        if (bFree != hasFreeLook && m_iIconId != ScatterId)
            Dress(bFree);
    }

    public void ShowRigmo(bool show)
    {
        m_imgIcon.Enabled = !show;
        m_SGIcon.Object.Active = show;
    }

    /// <summary>Takes the icon off the board. It is used again for a symbol that falls in from above.</summary>
    public void LeaveBoard()
    {
        m_iResultIndex = EmptyCell;
        ClearInfo();
    }

    public void SetSpinAnim([ContentName("animation")] string name, bool loop)
    {
        ShowRigmo(true);
        SlotUi.Restart(m_SGIcon, name, loop);
    }

    public void InitSpinAnim() => SlotUi.ResetPose(m_SGIcon);

    public void StopAnim()
    {
        if (m_SGIcon.Object.Active)
            InitSpinAnim();
    }

    /// <summary>Plays the landing animation. A scatter's idle animation follows.</summary>
    public void PlaySymbolDownRigmo()
    {
        SetSpinAnim(nameof(IconAnim.xialuo), false);
        if (m_iIconId == ScatterId)
            m_SGIcon.Queue(nameof(IconAnim.idle), true);
    }

    void Dress(bool isFree)
    {
        hasFreeLook = isFree;
        var (skeleton, spriteName) = (isFree && m_iIconId != ScatterId ? freeLooks : mainLooks)[m_iIconId];
        m_SGIcon.Data = AssetUtil.GetAsset(SlotAssets.Type, skeleton) as SkeletonData;
        InitSpinAnim();
        if (m_iIconId == ScatterId)
            return;
        m_imgIcon.Sprite = UISpriteAtlas.GetSprite(spriteName);
        if (m_imgIcon.Sprite == null)
            Log.Error($"Error:IconId-{m_iIconId}");
        else
            m_imgIcon.SetNativeSize();
    }

    static (string, string)[] Looks(string skeleton, string sprite) =>
        [.. Enumerable.Range(0, IconCount).Select(id => (skeleton + id, sprite + id))];
}
