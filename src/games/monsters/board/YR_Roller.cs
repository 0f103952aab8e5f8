namespace PelmaRosk;

/// <summary>One column of the board. A scatter that has landed lies on a layer above all other symbols.</summary>
public class YR_Roller : FallingReel
{
    const float ms_fIconSpace = 94, ms_fIconMinY = -329;

    static readonly YR_SoundClip[] scatterSounds =
        [YR_SoundClip.yr_scatter_smart1, YR_SoundClip.yr_scatter_smart2, YR_SoundClip.yr_scatter_smart3, YR_SoundClip.yr_scatter_smart4];

    /// <summary>The parent of landed scatters. It has the column's origin and scale.</summary>
    public SceneObject m_objScatterNode;

    /// <summary>The column has announced a scatter since its last new board.</summary>
    bool m_bIsPlayScatterSound;

    /// <summary>The parent of all other icons.</summary>
    SceneObject iconParent;

    protected override float IconSpace => ms_fIconSpace;
    protected override float IconMinY => ms_fIconMinY;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    /// <summary>The lowest first.</summary>
    public IEnumerable<YR_Icon> GetIcons() => m_szColIcon.Cast<YR_Icon>();

    public override void InitRoller(int iColOrder)
    {
        iconParent = Object.GetBelow<YR_Icon>(true).Object.Parent;
        base.InitRoller(iColOrder);
        foreach (var icon in GetIcons())
        {
            icon.ShowRigmo(true);
            if (icon.m_iIconId != ScatterId)
                continue;
            icon.SetSpinAnim(nameof(IconAnim.idle), true);
            Raise(icon);
        }
    }

    /// <summary>Clears the column before a new board falls in. Its icons must have returned their old symbols by then.</summary>
    public void PrepareNewBoard()
    {
        m_bIsPlayScatterSound = false;
        foreach (var icon in m_szColIcon.Where(icon => icon.GetSetInfoState()))
        {
            Log.Error("FillDown赋值失败！！！！！！！！");
            icon.ClearInfo();
        }
    }

    protected override bool IsRemoved(int cell) => Player.WasRemoved(cell);

    protected override void Assign(FallingCell cellObject, int cell)
    {
        var icon = Player.m_pResultIcon[cell] = (YR_Icon)cellObject;
        icon.m_iResultIndex = cell;
        if (icon.GetSetInfoState())
            return;
        if (icon.Object.Parent != iconParent)
            icon.Object.SetParent(iconParent, false);
        icon.SetInfo(Player.m_iResults[cell], cell, false);
    }

    protected override void OnLand(int height)
    {
        var icon = (YR_Icon)m_szColIcon[height];
        var isScatter = icon.m_iIconId == ScatterId;
        var sound = isScatter ? CountScatter(isNew: icon.Object.Parent == iconParent) : YR_SoundClip.yr_symbol_add;
        if (!Player.m_bIsInGetFree)
            PlaySound(sound);
        icon.PlaySymbolDownRigmo();
        if (isScatter)
            Raise(icon);
    }

    /// <summary>Each scatter of a spin sounds higher than the one before; a column announces only one.</summary>
    YR_SoundClip CountScatter(bool isNew)
    {
        var player = Player;
        if (!isNew || m_bIsPlayScatterSound || player.m_iCurScatterNum >= player.m_iScatterNum)
            return YR_SoundClip.yr_symbol_add;
        m_bIsPlayScatterSound = true;
        return scatterSounds[Math.Min(player.m_iCurScatterNum++, scatterSounds.Length - 1)];
    }

    void Raise(YR_Icon scatter)
    {
        scatter.Object.SetParent(m_objScatterNode, false);
        scatter.Object.MoveFirst();
    }
}
