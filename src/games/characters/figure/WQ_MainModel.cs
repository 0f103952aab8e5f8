namespace Characters;

/// <summary>
/// The equipped character beside the board. It reacts to the game whenever it is at rest, and speaks up when nobody plays.
/// </summary>
public class WQ_MainModel
{
    const float IdleVoiceSeconds = 120;

    readonly Dictionary<int, WQ_Eff_Model> m_dicModel = [];
    SceneObject m_objModelPar;
    int m_iCurId;

    /// <summary>Null for a character whose pack is not loaded.</summary>
    WQ_Eff_Model m_mainEffModel;
    bool m_bIdleVoice;
    float m_fIdleVoiceLoopTime;

    public void InitMainModel(int id, SceneObject parent)
    {
        m_objModelPar = parent;
        SetModel(id);
    }

    public void ChangeMainModel(int id)
    {
        if (id != m_iCurId)
            SetModel(id);
    }

    public void EnterRoomCallModel() => React(figure => figure.PlayCome(), WQ_SoundClip.pepo_voice_enter_n);
    /// <summary>A newly equipped character comes in and casts its light over the board.</summary>
    public void PlayWelcome()
    {
        EnterRoomCallModel();
        m_mainEffModel?.PlaySpell();
    }

    public void ThreeOffsetCallModel() => React(figure => figure.PlayPrize(), WQ_SoundClip.pepo_voice_times_n);
    public void FirstMulFlyCallModel() => React(figure => figure.PlayMul(), WQ_SoundClip.pepo_voice_mulfly_n);
    public void WhenUseModelHelpCallModel() => React(figure => figure.PlaySymbol(), WQ_SoundClip.pepo_voice_help_n);
    public void WhenNotUseModelHelpCallModel() => React(figure => figure.PlaySpecialTouch());
    public void ScatterPlayPayCallModel() => React(figure => figure.PlayScatter());
    public void EnterFreeGaneCallModel() => React(figure => figure.PlayCome(), WQ_SoundClip.pepo_voice_enterfree_n);
    public void CollectCoinCallModel() => React(figure => figure.PlayCollect(), WQ_SoundClip.pepo_voice_collect_n);

    public void SetPlayIdleVoice(bool bPlay) => m_bIdleVoice = bPlay;

    /// <summary>Called in every frame. Speaks when nobody has played for some time. A spin only pauses the count of seconds.</summary>
    public void CheckIdleVoice()
    {
        if (!m_bIdleVoice || Time.Scale != 1)
            return;
        m_fIdleVoiceLoopTime += Time.Delta;
        if (m_fIdleVoiceLoopTime < IdleVoiceSeconds)
            return;
        m_fIdleVoiceLoopTime = 0;
        PlayVoice(WQ_SoundClip.pepo_voice_idle_n);
    }

    void React(Action<WQ_Eff_Model> reaction, WQ_SoundClip? voice = null)
    {
        if (m_mainEffModel is not { IsAtRest: true })
            return;
        reaction(m_mainEffModel);
        if (voice != null)
            PlayVoice(voice.Value);
    }

    void SetModel(int id)
    {
        m_mainEffModel?.Show(false);
        m_iCurId = id;
        m_mainEffModel = m_dicModel.GetValueOrDefault(id) ?? MakeFigure(id);
        m_mainEffModel?.Show(true);
        m_mainEffModel?.PlayIdle();
    }

    /// <summary>A copy: the loaded object itself is the character panel's.</summary>
    WQ_Eff_Model MakeFigure(int id)
    {
        var loaded = WQ_ModelRes.GetModel(id);
        if (loaded == null)
            return null;
        var copy = loaded.Copy(m_objModelPar);
        copy.Name = loaded.Name;
        copy.LocalScale = Vector3.One;
        copy.LocalPosition = WQ_PlayerNode.Current.m_modelData.m_modelConf.GetMainModelPos(id);
        var specialTouch = TransformUtil.getComponent<Button>(copy, "Btn_Area2");
        var touch = TransformUtil.getComponent<Button>(copy, "Btn_Area3");
        return m_dicModel[id] = new WQ_Eff_Model(copy, specialTouch, touch, bShock: true);
    }
}
