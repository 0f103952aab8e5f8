using static Giant.KD_GameDefine.FuseAnimState;

namespace Giant;

/// <summary>
/// The river land: five layers that slide by while the giant runs, each a few pieces that jump back at a limit, and drifting clouds.
/// </summary>
public class KD_Environment : Script
{
    // Where each layer's pieces jump back, and to where, along the world's x.
    const float IslandLimit = 20, IslandStart = -58.94f;
    const float VineLimit = 15, VineStart = -40;
    const float RiverLimit = 210, RiverStart = -209;
    const float MountainLimit = 400, MountainLength = 436;
    const float FarLimit = 380, FarStart = -490.4f;

    /// <summary>The plants at the roadside.</summary>
    public StateMachine m_atorTree;

    /// <summary>The pieces of each layer. The first island is the one on which the giant starts; it never comes back.</summary>
    public SceneObject[] m_objIsLand = [], m_objVine = [], m_objRiver = [], m_objMoutain = [], m_renMoutainFar = [];

    /// <summary>Speeds in units a second. The sky's speed is that of the far mountains.</summary>
    public float m_fIsLandSpeed, m_fVineSpeed, m_fRiverSpeed, m_fMoutainSpeed, m_fSkySpeed;
    public bool m_bIslandMove;

    /// <summary>The mist.</summary>
    public Particles m_sysFrog;
    public StateMachine m_atorWaterFall;
    public Graphic m_mfCloud;

    /// <summary>The clouds' speed, in widths of their texture a second.</summary>
    public float m_fCloudSpeed = 0.04f;

    /// <summary>True when the layers were moving before a pause and must move again after it.</summary>
    bool m_bReAgainMove;

    protected override void OnFrame()
    {
        if (m_bIslandMove)
            MoveIsland();
        MoveCloud();
    }

    public void SetIslandMove(bool bMove) => m_bIslandMove = bMove;

    public void PauseAnim(bool bPause)
    {
        if (bPause)
            PauseIslandMove();
        else
            ReAgainIslandMove();
    }

    public void PauseIslandMove()
    {
        m_bReAgainMove |= m_bIslandMove;
        m_bIslandMove = false;
    }

    public void ReAgainIslandMove()
    {
        m_bIslandMove |= m_bReAgainMove;
        m_bReAgainMove = false;
    }

    public void PlayTreeIn(bool bEnter)
    {
        if (bEnter)
            m_atorTree.Enabled = true;
        m_atorTree.Play(bEnter ? kd_anim_plantmove_in : kd_anim_plantmove_out);
    }

    public void SetToMainGame() => Show(MainGame, LandscapeLook.DayMist, kd_anim_waterfall_base);
    public void SetToFreeGame() => Show(FreeGame, LandscapeLook.SunsetMist, kd_anim_waterfall_free);

    void Show(int gameType, Color mist, FuseAnimState waterfall)
    {
        GiantSounds.PlayMusic(gameType);
        LandscapeLook.Apply(gameType);
        m_sysFrog.Color = mist;
        m_atorWaterFall.Play(waterfall);
    }

    void MoveIsland()
    {
        if (m_objIsLand[0].Active && Slide(m_objIsLand[0], m_fIsLandSpeed) >= IslandLimit)
            m_objIsLand[0].Active = false;
        SlideLayer(m_objIsLand.AsSpan(1), m_fIsLandSpeed, IslandLimit, IslandStart);
        SlideLayer(m_objVine, m_fVineSpeed, VineLimit, VineStart);
        SlideLayer(m_objRiver, m_fRiverSpeed, RiverLimit, RiverStart);
        for (var i = 0; i < m_objMoutain.Length; i++)
            if (Slide(m_objMoutain[i], m_fMoutainSpeed) >= MountainLimit)
                m_objMoutain[i].Position = m_objMoutain[^(i + 1)].Position - Vector3.UnitX * MountainLength;
        SlideLayer(m_renMoutainFar, m_fSkySpeed, FarLimit, FarStart);
    }

    /// <summary>
    /// Moves a layer's pieces and lets them jump back at the limit. A piece keeps the distance by which it has passed the limit, or gaps
    /// would open between the pieces.
    /// </summary>
    static void SlideLayer(ReadOnlySpan<SceneObject> pieces, float speed, float limit, float start)
    {
        foreach (var piece in pieces)
            if (Slide(piece, speed) >= limit)
                piece.Position += Vector3.UnitX * (start - limit);
    }

    /// <summary>Moves a piece along its own x, and gives its new x in the world.</summary>
    static float Slide(SceneObject piece, float speed)
    {
        piece.Position += piece.Right * (speed * Time.Delta);
        return piece.Position.X;
    }

    void MoveCloud()
    {
        var material = m_mfCloud.Materials[0];
        material.Offset = material.Offset with { X = (material.Offset.X + Time.Delta * m_fCloudSpeed) % 1 };
    }
}
