using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;

namespace Characters;

/// <summary>The screen on which the player looks through the characters, and sees how far each is from being unlocked.</summary>
public partial class WQ_ModelPanel : Script
{
    const float FigureScale = 0.7f, BarWidth = 210, BarHeight = 10;

    /// <summary>The template of an avatar, the highlight of the chosen one, and the place of the figures.</summary>
    public SceneObject m_objAvatarPre, m_objBright, m_objModelNode;

    /// <summary>A still picture, for a character whose figure is not loaded.</summary>
    public RawImage m_rawModelIconFull;
    public Image m_imgModelName;
    public Text m_textModelInfo, m_textProcess;
    public SceneObject m_rectTranFillProcess, m_objEffProcess;

    readonly Dictionary<int, WQ_Eff_Model> m_dicModel = [];
    readonly Dictionary<int, WQ_ModelAvatar> m_dicAvatar = [];

    /// <summary>The character on show; 0 until the first opening.</summary>
    int m_iCurId;

    int equippedAtOpening;

    static WQ_ModelData Characters => WQ_PlayerNode.Current.m_modelData;
    static WQ_ModelConf Known => Characters.m_modelConf;
    static WQ_ModelServer Progress => Characters.m_modelServer;

    public void InitPanel()
    {
        foreach (var id in Known.GetListModelId())
        {
            InitAvatar(id);
            LoadModel(id);
        }
        NewAvatar().ShowInfoNull();
        m_objAvatarPre.Active = false;
    }

    public void ShowUI(bool bShow)
    {
        if (bShow)
            Open();
        else
            Close();
    }

    public void ClickClosePanel()
    {
        SlotUi.PlayClick();
        ShowUI(false);
    }

    public void UnlockTip()
    {
        if (Progress.GetOwn(m_iCurId))
            return;
        var missing = Progress.GetUnlockExp(m_iCurId) - Progress.GetUnlockExpNum(m_iCurId);
        CMsgBox.ShareMsgBox().Show(string.Format(GameText(WQ_LanguageText.WQ_ModelPanelUnLockTip), missing), MsgBoxType.MESSAGE_WORNING);
    }

    public void RefreshAvatarRedPoint(int id, bool bShow)
    {
        if (m_dicAvatar.TryGetValue(id, out var avatar))
            avatar.ShowRedPoint(bShow);
    }

    public void RefreshIconSuo(int id, bool bShow)
    {
        if (m_dicAvatar.TryGetValue(id, out var avatar))
            avatar.ShowSuo(bShow);
    }

    static bool GetShowRedPoint(int id) => Progress.GetOwn(id) && !WQ_ModelRes.GetIsDownLoadModel(id);

    void Open()
    {
        Object.Active = true;
        equippedAtOpening = Characters.m_iEquipId;
        foreach (var id in m_dicAvatar.Keys)
            RefreshAvatar(id);
        if (m_iCurId == 0)
            ClickAvatar(Characters.m_iEquipId);
        else
            ShowCharacter(m_iCurId);
        Slot_Base_SpeedUp.GetInstance().PauseSpeedUp(true);
        StartMusic(WQ_SoundClip.pepo_princesses);
    }

    /// <summary>A download goes on behind the closed panel; the player is told so.</summary>
    void Close()
    {
        StartMusic(WQ_SoundClip.pepo_main_bgm);
        if (WQ_GlobalParams.Resources.GetDownLoadState() == 0)
            Hide();
        else
            CMsgBox.ShareMsgBox().Show(GameText(WQ_LanguageText.WQ_ModelPanelLevelContinueDown), MsgBoxType.MESSAGE_ASK, Hide);
    }

    void Hide()
    {
        Object.Active = false;
        Slot_Base_SpeedUp.GetInstance().PauseSpeedUp(false);
        if (Characters.m_iEquipId != equippedAtOpening)
            SlotUi.Post(WelcomeModel);
    }

    WQ_ModelAvatar NewAvatar() =>
        ScenodePoolContain.GetInstance().CreatePoolObject<WQ_ModelAvatar>(m_objAvatarPre, m_objAvatarPre.Position);

    void InitAvatar(int id)
    {
        var avatar = m_dicAvatar[id] = NewAvatar();
        avatar.ShowRedPoint(GetShowRedPoint(id));
        avatar.Object.Get<Button>().Click.Add(() =>
        {
            if (id != m_iCurId)
                ClickAvatar(id);
        });
    }

    void RefreshAvatar(int id)
    {
        var head = WQ_ModelRes.GetModelPanelAvataPic(id);
        m_dicAvatar[id].ShowInfo(head, Known.GetName(id), Progress.GetOwn(id), Progress.GetShowNewWord(id), Progress.GetShowHotWord(id));
    }

    void LoadModel(int id)
    {
        var figure = WQ_ModelRes.GetModel(id);
        if (figure == null)
            return;
        figure.SetParent(m_objModelNode, false);
        figure.LocalScale = new Vector3(FigureScale);
        figure.LocalPosition = Known.GetModelPanelModelPos(id);
        figure.Active = false;
        m_dicModel[id] = new WQ_Eff_Model(figure);
    }

    void ClickAvatar(int id)
    {
        PlaySound(Progress.GetOwn(id) ? WQ_SoundClip.pepo_princess_open : WQ_SoundClip.pepo_princess_lock);
        SetBright(id);
        m_textModelInfo.Text = Known.GetIntro(id) ?? "";
        SetNamePic(Known.GetModelPanelModelNamePicName(id));
        ShowCharacter(id);
    }

    void SetBright(int id)
    {
        if (m_dicAvatar.TryGetValue(id, out var avatar))
            avatar.ShowBright(m_objBright);
    }

    void SetNamePic(string spriteName)
    {
        if (spriteName == null)
            return;
        m_imgModelName.Sprite = UISpriteAtlas.GetSprite(spriteName);
        m_imgModelName.SetNativeSize();
    }

    void ShowCharacter(int id)
    {
        SetModel(id);
        SetEquipBtn(id);
        SetUnlockProcess(id);
        m_iCurId = id;
    }

    void SetModel(int id)
    {
        m_dicModel.GetValueOrDefault(m_iCurId)?.Show(false);
        m_rawModelIconFull.Object.Active = false;
        if (!m_dicModel.TryGetValue(id, out var figure))
        {
            WQ_ModelRes.ShowPicture(m_rawModelIconFull, WQ_ModelRes.GetModelPanelPic(id));
            m_rawModelIconFull.SetNativeSize();
            return;
        }
        figure.Show(true);
        ClickAvatarCallModel(id);
        PlaySound(WQ_SoundClip.pepo_princess_show);
    }

    /// <summary>Plays the greeting of the chosen character in that character's own voice, whoever is equipped.</summary>
    void ClickAvatarCallModel(int id)
    {
        m_dicModel[id].PlayClickAvatarInModelPanel();
        CharacterVoices.Use(id, WQ_SoundClip.pepo_voice_switchmodel_n);
        PlayVoice(WQ_SoundClip.pepo_voice_switchmodel_n);
    }

    /// <summary>Characters are unlocked in the order of their ids.</summary>
    void SetUnlockProcess(int id)
    {
        var gathering = Characters.m_iExpModelId;
        var part = gathering == 0 || id < gathering ? 1 : id == gathering ? Characters.GetModelUnlockProcess() : 0;
        m_rectTranFillProcess.Size = new Vector2(BarWidth * part, BarHeight);
        // The character that comes with the game has a full bar and nothing to count.
        m_textProcess.Object.Active = id != BuiltInCharacter;
        m_textProcess.Text = $"{Progress.GetUnlockExpNum(id)}/{Progress.GetUnlockExp(id)}";
        m_objEffProcess.Active = !Progress.GetOwn(id);
    }
}
