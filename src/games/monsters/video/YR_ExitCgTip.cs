/*
 * Picks the group to show from a loading flag and the manager's answer on whether the download has
 * succeeded. InitPanel has to run first, because it binds the scene objects that the other methods
 * use. A download click sets the flag and hands the manager the progress widgets and two
 * callbacks, which clear the flag again.
 */
namespace PelmaRosk;

/// <summary>Offers the opening video to a player who is about to leave: first its download, then its showing.</summary>
public class YR_ExitCgTip : Script
{
    /// <summary>Tells the mediator who has downloaded the video.</summary>
    const int FromTip = 1;

    /// <summary>One of these three groups is shown.</summary>
    SceneObject m_objDownLoad, m_objDownLoading, m_objDownLoadPlay;
    Image m_imgDownLoading;
    Text m_textDownLoading;
    Button m_btnYes;
    bool m_bIsLoading;

    static OpeningVideoManager Manager => OpeningVideoManager.GetInstance();

    public void InitPanel()
    {
        // The first bound group doubles as the mark that binding is done, so a later call does not
        // add the click handlers twice.
        if (m_objDownLoad == null)
            Bind();
        InitState();
    }

    /// <summary>
    /// A running download comes before the manager's answer, so a tip opened again halfway shows
    /// the progress.
    /// </summary>
    public void InitState() => ShowGroup(m_bIsLoading ? m_objDownLoading : Manager.GetDownLoadSuc() ? m_objDownLoadPlay : m_objDownLoad);

    public void ShowPlay()
    {
        m_bIsLoading = false;
        ShowGroup(m_objDownLoadPlay);
    }

    public void ClickDownLoadCG()
    {
        m_bIsLoading = true;
        ShowGroup(m_objDownLoading);
        Manager.DownLoadCG(m_imgDownLoading, m_textDownLoading, DownLoadCGSuccess, DownLoadFailed);
    }

    public void DownLoadCGSuccess()
    {
        ShowPlay();
        SlotUi.Post(SucDownLoadCg, FromTip);
    }

    public void ClickPlayCG() => Manager.PlayCG(true, DownLoadFailed);
    public void ClickNo() => Object.Active = false;
    public void SetAutoPlayCG(bool bPlay) => OpeningVideo.PlaysAtEntry = bPlay;

    void Bind()
    {
        m_objDownLoad = Object.Child("DownLoad");
        m_objDownLoading = Object.Child("DownLoading");
        m_objDownLoadPlay = Object.Child("Play");
        m_imgDownLoading = Object.Child("DownLoading/Fill").Get<Image>();
        m_textDownLoading = Object.Child("DownLoading/Progress").Get<Text>();
        m_btnYes = Object.Child("Btn/Button_Yes").Get<Button>();
        m_btnYes.Click.Add(ClickDownLoadCG);
        Object.Child("DownLoad/BtnDownLoad").Get<Button>().Click.Add(ClickDownLoadCG);
        Object.Child("Play/BtnPlay").Get<Button>().Click.Add(ClickPlayCG);
        Object.Child("Btn/Button_No").Get<Button>().Click.Add(ClickNo);
    }

    void ShowGroup(SceneObject group)
    {
        // The Yes button also starts the download, so it is visible only with that group.
        m_objDownLoad.Active = m_btnYes.Object.Active = group == m_objDownLoad;
        m_objDownLoading.Active = group == m_objDownLoading;
        m_objDownLoadPlay.Active = group == m_objDownLoadPlay;
    }

    void DownLoadFailed()
    {
        m_bIsLoading = false;
        ShowGroup(m_objDownLoad);
        // The player may have closed the tip during the download; the state is still reset, but
        // the message is left out.
        if (Object.Active)
            OpeningVideo.ShowFailure();
    }
}
