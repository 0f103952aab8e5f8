using System.Numerics;

namespace Billiards;

/// <summary>The rules of both games on two tabs, which share one scroll bar.</summary>
public class BLD_RuleLayer : BLD_Popup
{
    const float Top = 1;

    readonly Dictionary<int, RulePage> pages = [];
    ScrollBar m_scrollBar;
    int m_iNowShowGameID;
    bool m_bAjustPos;

    /// <summary>Page and bar move each other; only the first to move in a frame counts, so they never do it in a loop.</summary>
    bool m_bAjustOnValueChange;

    protected override void OnCreate()
    {
        Object.Child("content_node/BtnClose").Get<Button>().Click.Add(OnClick_Close);
        AddPage(BLD_Define.EightBall, new RulePage(
            Object.Child("content_node/8Ball_Content"), Object.Child("content_node/Items/8Ball"), "game_8ball_rule_conf",
            ["Memukul", "Text_Memukul", "Freeball", "Text_Freeball", "Kalah", "Text_kalah"]));
        AddPage(BLD_Define.Snooker, new RulePage(
            Object.Child("content_node/Snooker_Content"), Object.Child("content_node/Items/Snooker"), "game_snooker_rule_conf",
            ["Skor", "Text_Skor", "AB", "Text_AB", "SFB", "Text_kalah", "AS", "Text_AS", "PADFJ", "Text_PADFJ"]));
        m_scrollBar = Object.Child("content_node/Scrollbar").Get<ScrollBar>();
        m_scrollBar.Changed.Add(OnValueChange_ScrollBar);
        ShowItem(BLD_Define.EightBall);
        Hide();
    }

    protected override void OnShow() => m_bAjustPos = true;

    protected override void OnFrameEnd()
    {
        m_bAjustOnValueChange = false;
        if (!m_bAjustPos)
            return;
        m_bAjustPos = false;
        foreach (var page in pages.Values)
            page.Arrange();
    }

    public void Show(int iGameID)
    {
        BLD_SoundManage.PlayEffectSound("sound_8ball_rules");
        Object.Active = true;
        ShowItem(iGameID);
    }

    /// <summary>Opens that game's page at its top; 0 takes the page shown last.</summary>
    public void ShowItem(int iGameID)
    {
        if (iGameID >= 1)
            m_iNowShowGameID = iGameID;
        if (!pages.TryGetValue(m_iNowShowGameID, out var shown))
            return;
        foreach (var page in pages.Values)
            page.Tab.SetIsOn(page == shown);
        m_bAjustOnValueChange = true;
        shown.ScrollTo(Top);
        m_scrollBar.Object.Active = true;
        m_scrollBar.Value = Top;
    }

    /// <summary>Closes the panel when the player releases beside it. The template binds this to the area around the panel.</summary>
    public void EventTrigger_OnPointerUp(UiEventData eventData) => OnClick_Close();

    void AddPage(int game, RulePage page)
    {
        pages[game] = page;
        page.View.Changed.Add(OnValueChange_ScrollRect);
        page.Tab.SetContent(page.View.Object, () =>
        {
            BLD_SoundManage.PlayBtnSound();
            ShowItem(game);
        });
    }

    void OnValueChange_ScrollRect(Vector2 v2)
    {
        if (IsFirstChange())
            m_scrollBar.Value = Math.Clamp(v2.Y, 0, 1);
    }

    void OnValueChange_ScrollBar(float fValue)
    {
        if (IsFirstChange() && pages.TryGetValue(m_iNowShowGameID, out var page))
            page.ScrollTo(fValue);
    }

    bool IsFirstChange()
    {
        var isFirst = !m_bAjustOnValueChange;
        m_bAjustOnValueChange = true;
        return isFirst;
    }
}
