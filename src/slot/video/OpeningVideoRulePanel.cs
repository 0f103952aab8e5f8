namespace Slot_Base;

/// <summary>Rule pages with a button for the opening video: first it downloads the video, then it plays it.</summary>
public abstract class OpeningVideoRulePanel : Slot_Base_RulePanel
{
    /// <summary>
    /// The smallest size that is believed, in hundredths of a megabyte. If the host names a smaller one, the usual size is shown.
    /// </summary>
    const int SmallestSize = 50;
    const int WiFi = 2;
    const string Question = "Data sebesar {0} MB akan digunakan untuk mengunduh, lanjutkan?";
    const string QuestionOnWiFi = "Data sebesar {0} MB akan digunakan untuk mengunduh, gunakan WiFi tidak dikenakan biaya data, lanjutkan?";

    /// <summary>The groups for the three states: not downloaded, downloading, downloaded.</summary>
    public SceneObject m_objDownLoad, m_objDownLoading, m_objDownLoadPlay;
    public Button m_btnDownLoadCG, m_btnPlayCG;
    public Image m_imgDownLoading;
    public Text m_textDownLoading;
    public Toggle m_togAutoPlayCG;

    static OpeningVideoManager Manager => OpeningVideoManager.GetInstance();

    protected virtual int UsualSize => 375;

    public override void InitPanel()
    {
        base.InitPanel();
        m_btnDownLoadCG.Click.Add(ClickDownLoadCG);
        m_btnPlayCG.Click.Add(ClickPlayCG);
        m_togAutoPlayCG.IsOn = OpeningVideo.PlaysAtEntry;
        m_togAutoPlayCG.Changed.Add(SetAutoPlayCG);
        ShowGroup(Manager.GetDownLoadSuc() ? m_objDownLoadPlay : m_objDownLoad);
    }

    public void ClickDownLoadCG()
    {
        var isWiFi = PlatformAPI.GetNetStatusID() == WiFi;
        if (isWiFi && AgentProfiles.GetIfShowGooglePay() < 1)
        {
            StartDownLoad();
            return;
        }
        var size = Slot_Base_CocosProfiles.GetInstance().GetGameExSize();
        var megabytes = (size < SmallestSize ? UsualSize : size) / 100f;
        var text = isWiFi ? GlobeText.GetBaseText("downloadTipsWifi", QuestionOnWiFi) : GlobeText.GetBaseText("downloadTips", Question);
        CMsgBox.ShareMsgBox().Show(string.Format(text, $"{megabytes:0.00}"), MsgBoxType.MESSAGE_ASK, StartDownLoad);
    }

    public virtual void DownLoadCGSuccess()
    {
        ShowGroup(m_objDownLoadPlay);
        m_togAutoPlayCG.IsOn = false;
    }

    public void ClickPlayCG() => Manager.PlayCG(true, DownLoadFailed);
    public void SetAutoPlayCG(bool bPlay) => OpeningVideo.PlaysAtEntry = bPlay;

    protected void ShowGroup(SceneObject group)
    {
        m_objDownLoad.Active = group == m_objDownLoad;
        m_objDownLoading.Active = group == m_objDownLoading;
        m_objDownLoadPlay.Active = group == m_objDownLoadPlay;
    }

    void StartDownLoad()
    {
        ShowGroup(m_objDownLoading);
        Manager.DownLoadCG(m_imgDownLoading, m_textDownLoading, DownLoadCGSuccess, DownLoadFailed);
    }

    /// <summary>Shows a message box, but only while the rules are open. Later it might replace one that the game waits for.</summary>
    void DownLoadFailed()
    {
        ShowGroup(m_objDownLoad);
        if (Object.Active)
            OpeningVideo.ShowFailure();
    }
}
