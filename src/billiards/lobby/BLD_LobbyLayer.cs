/*
 * Connects the lobby panel's buttons to the mediator and shows the player's name, head icon and
 * money. OnCreate looks up the child objects, binds the clicks and registers the timer callback,
 * so it has to run before the panel is shown. Clicks mostly end in BLD_LogicMediator, which opens
 * the other panels or the list of rooms. The touch-blocking object is shared with the entry logic:
 * HideToShowRoom and Show switch it on, and OnEntered switches it off when the entry timer fires.
 */
using MobrixBase.AssetLoad;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The lobby's main panel: the player, his money, the menu and the three games.</summary>
public partial class BLD_LobbyLayer : Script
{
    const float MenuSpeed = 2.5f, TipSeconds = 2;

    SceneObject m_goMenuLayer, m_goDisTouchLayer;
    Text m_textMoney;
    BLD_LobbyTip m_tipWait9Ball;
    ClipPlayer m_animation;

    /// <summary>The game buttons pressed in this visit, a digit for each.</summary>
    string m_strClickGameRecord = "";

    /// <summary>
    /// Looked up on each use and not kept in a field, because GetInstance makes a new mediator
    /// after the old one is dropped.
    /// </summary>
    static BLD_LogicMediator Mediator => BLD_LogicMediator.GetInstance();

    protected override void OnCreate()
    {
        m_goMenuLayer = Object.Child("Menu_Layer");
        m_goDisTouchLayer = Object.Child("BtnDisTouch");
        m_textMoney = Object.Child("Player_Info/MoneyInfo/num_jb").Get<Text>();
        m_animation = Object.Get<ClipPlayer>();
        var menuClips = m_goMenuLayer.Get<ClipPlayer>();
        for (var i = 0; i < menuClips.Clips.Count; i++)
            menuClips[i].Speed = MenuSpeed;

        // Not wired through Bind, which hides the menu first: OnClick_Menu would then find it
        // inactive and open it again, so this button could not close it.
        Object.Child("BtnMenu").Get<Button>().Click.Add(OnClick_Menu);
        Bind(Object.Child("Player_Info/BtnHeadIcon"), OnClick_PlayerInfo);
        Bind(Object.Child("Player_Info/MoneyInfo/btn_shop"), OnClick_Shop);
        Bind(Object.Child("Menu_Layer/btn_set"), OnClick_MenuSet);
        Bind(Object.Child("Menu_Layer/btn_rule"), OnClick_MenuRule);
        Bind(Object.Child("Menu_Layer/btn_exit"), OnClick_MenuExit);
        Bind(Object.Child("Games/btn_8ball"), OnClick_8Ball);
        Bind(Object.Child("Games/btn_snooker"), OnClick_Snooker);
        Bind(Object.Child("Games/btn_9ball"), OnClick_9Ball);
        AddNineBallTip();

        var me = GDUtil.myPlay;
        var label = Object.Child("Player_Info/nick_name").Get<Text>();
        var name = CommonMethod.GetHideNickName(me.szNickName);
        // Shortens the name in place, through ref, to the width of its label, so it has to come
        // before the text is set.
        TextUtil.CutStrWidth(label, ref name, label.Object.Size.X);
        label.Text = name;
        Object.Child("Player_Info/HeadIcon_Mask").Add<HeadIcon>().SetHeadIconInfo(me.iUserID, me.iShowID, me.szShowUrl);
        // The callback ignores the timer's arguments, so a timer set on this object would always
        // end in OnEntered. Show sets one that lasts as long as the entry animation.
        Object.InitTimer_CallBack((_, _) => OnEntered());
    }

    public void RefreshMoney() => m_textMoney.Text = CommonMethod.MoneyString(GDUtil.myPlay.iMoney);

    public void SetMenu(bool bShow) => m_goMenuLayer.Active = bShow;

    /// <summary>Leaves the layer for the list of rooms. It takes no touches until it is shown again.</summary>
    public void HideToShowRoom()
    {
        BLD_SoundManage.PlayEffectSound("sound_8ball_toroom");
        // An entry timer still running would call OnEntered, which takes away the touch layer
        // switched on below.
        Object.KillAllTimer();
        m_goDisTouchLayer.Active = true;
        m_animation.Play("8ball_anim_eff_cut_001");
    }

    /// <summary>Every button but the menu's own closes the menu first.</summary>
    void Bind(SceneObject button, Action handler) => button.Get<Button>().Click.Add(() =>
    {
        SetMenu(false);
        handler();
    });

    void AddNineBallTip()
    {
        var tip = TableUi.Template("bld_lobby_tip").Copy();
        tip.Name = "Tip";
        TransformUtil.setChildParent(Object.Child("Games/btn_9ball"), tip, false);
        m_tipWait9Ball = tip.GetOrAdd<BLD_LobbyTip>();
    }

    void OnClick_Menu()
    {
        BLD_SoundManage.PlayBtnSound();
        SetMenu(!m_goMenuLayer.Active);
    }

    static void OnClick_PlayerInfo() => Mediator.ShowPlayerInfo();

    static void OnClick_MenuSet() => Mediator.ShowSet();

    static void OnClick_MenuRule() => Mediator.ShowRule(0);

    static void OnClick_Shop()
    {
        BLD_SoundManage.PlayBtnSound();
        Mediator.ShowShop();
    }

    static void OnClick_MenuExit()
    {
        BLD_SoundManage.PlayBtnSound();
        // Quitting is handed over as the box's action and does not run here.
        Boxes.Ask(Tips.backTip, "8ball_btn_yellow_out", Mediator.QuitGame);
    }

    /// <summary>
    /// Plays no sound itself, because ShowRoomList picks one: the room sound if the list opens, the
    /// button sound if it does not.
    /// </summary>
    void OnClick_8Ball()
    {
        m_tipWait9Ball.Hide();
        Mediator.ShowRoomList(BLD_Define.EightBall);
        RecordClick(BLD_Define.CLICK_8BALL);
    }

    void OnClick_Snooker()
    {
        m_tipWait9Ball.Hide();
        // The pattern also fails on null, so snooker stays locked until the statistics have
        // arrived. Only eight-ball games count towards opening it.
        if (BLD_PlayerNode.GetGameInfo(BLD_Define.EightBall) is { iAllGameNum: >= BLD_Define.GamesThatOpenSnooker })
        {
            Mediator.ShowRoomList(BLD_Define.Snooker);
        }
        else
        {
            BLD_SoundManage.PlayBtnSound();
            Boxes.Warn(BLD_LobbyText.GetText(BLD_LobbyText.SnookerLocked));
        }
        // Recorded for a locked game too, so the report shows presses and not entries.
        RecordClick(BLD_Define.CLICK_SNOOKER);
    }

    void OnClick_9Ball()
    {
        BLD_SoundManage.PlayBtnSound();
        m_tipWait9Ball.ShowTip(BLD_LobbyText.GetText(BLD_LobbyText.NineBallComing), TipSeconds);
        RecordClick(BLD_Define.CLICK_9BALL);
    }

    void RecordClick(int code)
    {
        // The number is appended as text, so codes 1 and then 2 would give "12". Each report
        // therefore carries the whole sequence of presses so far, in order.
        m_strClickGameRecord += code;
        BLD_LogicMediator.ReportUsage(BLD_Define.CLICK_GAME, code, m_strClickGameRecord);
    }
}
