using System.Numerics;

namespace Billiards;

/// <summary>
/// The end of a match in its order: a tip that says why it ended, if there is a reason to give, then the result screen.
/// Notices for the screen that come before it shows are kept for it.
/// </summary>
public abstract class GameResultManage : Script
{
    const int TipTimer = 1;
    const float TipSeconds = 2, TipRise = 110, BlockerSize = 1600;

    /// <summary>User ids of those who want another match, by local seat.</summary>
    readonly Dictionary<int, int> m_dicUserRegameInfo = [];

    GameResult m_gameResultLayer;
    EB_AniGameTip m_gameEndAniTip;
    byte[] m_levelUpMsg;

    /// <summary>Whether the player has got to see the result. While the tip before it is shown, he has not.</summary>
    public bool HasShownResult { get; private set; }

    /// <summary>Attaches the game's own result screen.</summary>
    protected abstract GameResult AddScreen(SceneObject screen, string name);

    protected override void OnCreate()
    {
        var blocker = new SceneObject("dis_touch_layer", Object) { Size = new Vector2(BlockerSize) };
        blocker.Add<Image>().Color = Color.Clear;
        m_gameEndAniTip = TableUi.Attach<EB_AniGameTip>(TableUi.Template("8ball_Tips").Copy(), "GameResult_EndTip", Object);
        m_gameEndAniTip.Object.LocalPosition += new Vector3(0, TipRise, 0);
        m_gameResultLayer = AddScreen(TableUi.Template("8ball_Gameresult_Layer"), "GameResult_Layer");
        Object.InitTimer_CallBack((_, _) => ShowGameResult());
        Hide(false);
    }

    public void Show()
    {
        if (IsShow())
            return;
        Object.Active = true;
        var reason = m_gameResultLayer.ReadOutcome().EndTip;
        if (reason == "")
        {
            ShowGameResult();
            return;
        }
        m_gameEndAniTip.ShowAniTip(reason, TipSeconds, "end_type", true);
        Object.SetTimer(TipTimer, TipSeconds, 1);
    }

    public void Hide(bool bSelfOnly)
    {
        Object.Active = HasShownResult = false;
        m_levelUpMsg = null;
        m_dicUserRegameInfo.Clear();
        if (bSelfOnly)
            return;
        m_gameEndAniTip.Hide();
        m_gameResultLayer.Hide();
    }

    public bool IsShow() => Object.Active;

    public void ShowGameResult()
    {
        if (m_gameResultLayer.IsShow())
            return;
        HasShownResult = true;
        m_gameResultLayer.Show();
        if (m_levelUpMsg != null)
            m_gameResultLayer.ShowLevelUp(m_levelUpMsg);
        m_levelUpMsg = null;
        foreach (var (seat, user) in m_dicUserRegameInfo)
            m_gameResultLayer.SetPlayerRegame(seat, user);
        m_dicUserRegameInfo.Clear();
        TableUi.Post(EB_GameDefine.GAME_RESULT_REAL_SHOW);
    }

    public void ShowLevelUp(byte[] pMsg)
    {
        if (m_gameResultLayer.IsShow())
            m_gameResultLayer.ShowLevelUp(pMsg);
        else
            m_levelUpMsg = pMsg;
    }

    public void SetPlayerRegame(int iLocalTablePos, int iUserID)
    {
        if (m_gameResultLayer.IsShow())
            m_gameResultLayer.SetPlayerRegame(iLocalTablePos, iUserID);
        else
            m_dicUserRegameInfo[iLocalTablePos] = iUserID;
    }
}
