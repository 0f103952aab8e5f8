namespace Slot_Base;

/// <summary>Rule pages that also offer the opening video: first its download, then its showing.</summary>
public abstract class OpeningVideoRulePanel : Slot_Base_RulePanel
{
    /// <summary>In hundredths of a megabyte: for a smaller size from the host, the usual one is shown.</summary>
    const int SmallestSize = 50;
    const int WiFi = 2;
    const string Question = "Data sebesar {0} MB akan digunakan untuk mengunduh, lanjutkan?";
    const string QuestionOnWiFi = "Data sebesar {0} MB akan digunakan untuk mengunduh, gunakan WiFi tidak dikenakan biaya data, lanjutkan?";

    /// <summary>One of these three groups is shown.</summary>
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

    /// <summary>Shows no box once the rules are closed: it might replace one that the game waits for.</summary>
    void DownLoadFailed()
    {
        ShowGroup(m_objDownLoad);
        if (Object.Active)
            OpeningVideo.ShowFailure();
    }
}
