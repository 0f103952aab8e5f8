/*
 * Shows Leo during free games and picks his clips. SetQuality builds him on its first call, so it
 * has to come before InitPanel in a free game and before any other call that plays or measures a
 * clip. InitPanel then starts his entrance, and SetTreasureSpinAnim makes him cheer unless the
 * flag kept by SetPlayState is up.
 */
using static PelmaRosk.YR_GameDefine.LeoAnimName;

namespace PelmaRosk;

/// <summary>Leo, the lion warrior, who has the stage during free games.</summary>
public class YR_FreeLeoController : Script
{
    /// <summary>The multipliers that Leo cheers.</summary>
    public enum LinkNumState { State1 = 3, State2 = 5, State3 = 8 }

    const float LeoScale = 280;
    static readonly Vector3 leoPlace = new(-155, 192, -60), leoAngles = new(18.784f, -175.056f, 4.916f);

    public YR_MaterialsCnotroller m_material;

    /// <summary>Null until the first quality setting.</summary>
    YR_AnimFreeLeoEven m_AnimLeo;

    /// <summary>True while Leo is cheering. He does not start again during that time.</summary>
    bool m_bIsPlay;

    public void SetQuality(int iQuality)
    {
        if (m_AnimLeo == null)
            CreateLeo();
        // Has to follow CreateLeo, which fills in the figures that receive the materials.
        m_material.SetLeoQuality(iQuality);
    }

    public void InitPanel()
    {
        var player = YR_PlayerNode.Current;
        var isFreeGame = player.iFreeTotalRound > 0;
        Object.Active = isFreeGame;
        // The box is hidden first and comes back only if m_bStart is set and free rounds remain.
        SlotUi.Post(SetFreeBoxState, false);
        if (isFreeGame)
            PlayAnimLeo(nameof(showup));
        if (player.m_bStart)
            SlotUi.Post(SetFreeBoxState, isFreeGame);
    }

    public void PlayAnimLeo(string name)
    {
        m_AnimLeo.Object.Active = true;
        m_AnimLeo.Play(name, 0, 0);
    }

    public void SetTreasureSpinAnim(int multiplier)
    {
        // 3 and 5 play xiaochu01, 8 plays xiaochu02, and other values such as 4 do nothing.
        if (!m_bIsPlay && Enum.IsDefined((LinkNumState)multiplier))
            PlayAnimLeo(multiplier == (int)LinkNumState.State3 ? nameof(xiaochu02) : nameof(xiaochu01));
    }

    public float GetAnimTime(string name) => m_AnimLeo.GetAnimTime(name);

    public void SetPlayState(bool isPlay) => m_bIsPlay = isPlay;
    public bool GetPlayState() => m_bIsPlay;

    void CreateLeo()
    {
        var leo = m_material.CreateLeo(Object.Child("root"), leoPlace, leoAngles, LeoScale);
        m_AnimLeo = leo.Add<YR_AnimFreeLeoEven>();
        m_AnimLeo.m_objSwordEff = leo.Child("jian_ctrl_jnt/YR_Eff_leon_jian");
        m_AnimLeo.SetController(this);
        m_AnimLeo.RegisterAni();
    }
}
