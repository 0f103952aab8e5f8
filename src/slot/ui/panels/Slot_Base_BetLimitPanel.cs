using static Slot_Base.SlotUi;

namespace Slot_Base;

public enum slot_base_msg_box_ui { Slot_lobby_ty_S, Slot_btn_M_GN }

public enum slot_base_msg_box_word { Slot_btn_M_GN_confirm }

public enum slot_base_betlimit_ui
{
    Slot_limit_tk_icon_bg, Slot_limit_tk_icon_LV, Slot_limit_or,
    Slot_limit_tk_icon_tong, Slot_limit_tk_icon_yin, Slot_limit_tk_icon_jin, Slot_limit_tk_icon_zs,
}

public enum slot_base_betlimit_ui_word
{
    Slot_limit_tk_icon_tong_word, Slot_limit_tk_icon_yin_word, Slot_limit_tk_icon_jin_word, Slot_limit_tk_icon_zs_word,
    Slot_limit_tk_icon_LV_word, Slot_limit_tk_word,
}

/// <summary>Tells which level or VIP grade unlocks the next higher bet.</summary>
public class Slot_Base_BetLimitPanel : Script
{
    const int HighestVip = 4;

    public Image m_imgIcon1Bg, m_imgIcon2Bg, m_imgBg, m_imgTitle, m_imgIcon1, m_imgLevel, m_imgOr;
    public Text m_txtLevel, m_txtLevelStar, m_txtDes1;
    public Image m_imgIcon2, m_imgVipWord;
    public Text m_txtDes2;
    public Button m_btnConfirm;
    public Image m_imgBtnTitle;

    protected override void OnCreate()
    {
        UISpriteFrame.SetSpriteByBorder(nameof(slot_base_msg_box_ui.Slot_lobby_ty_S), m_imgBg, 20, 20, 20, 20);
        SetHostSprite(m_imgTitle, nameof(slot_base_betlimit_ui_word.Slot_limit_tk_word));
        SetHostSprite(m_imgIcon1, nameof(slot_base_betlimit_ui.Slot_limit_tk_icon_LV));
        SetHostSprite(m_imgLevel, nameof(slot_base_betlimit_ui_word.Slot_limit_tk_icon_LV_word));
        SetHostSprite(m_imgOr, nameof(slot_base_betlimit_ui.Slot_limit_or));
        SetHostSprite(m_imgIcon1Bg, nameof(slot_base_betlimit_ui.Slot_limit_tk_icon_bg));
        SetHostSprite(m_imgIcon2Bg, nameof(slot_base_betlimit_ui.Slot_limit_tk_icon_bg));
        SetHostSprite(m_btnConfirm.Object.Get<Image>(), nameof(slot_base_msg_box_ui.Slot_btn_M_GN));
        SetHostSprite(m_imgBtnTitle, nameof(slot_base_msg_box_word.Slot_btn_M_GN_confirm));
        m_btnConfirm.Click.Add(Close);
    }

    public void ShowUI()
    {
        Object.Active = true;
        var gear = NextLockedGear();
        var bet = Player.GetTotalPlayMoneyByBetIndex(gear, Table.iBetScopes, Table.iBetPerReel);
        m_txtLevel.Text = m_txtLevelStar.Text = Table.iBetUnLockLevel[gear].ToString();
        m_txtDes1.Text = m_txtDes2.Text = string.Format(BaseText(S_GameDefine.S_GameText.Line26), Tools.GetMonyString(bet, 0, false));

        var vip = Table.iBetUnLockVip[gear];
        var step = (vip is >= 1 and <= HighestVip ? vip : HighestVip) - 1;
        SetHostSprite(m_imgIcon2, (slot_base_betlimit_ui.Slot_limit_tk_icon_tong + step).ToString());
        SetHostSprite(m_imgVipWord, (slot_base_betlimit_ui_word.Slot_limit_tk_icon_tong_word + step).ToString());
    }

    /// <summary>The index of the next bet that needs both a level and a VIP grade; without one, that of the last unlocked bet.</summary>
    static int NextLockedGear()
    {
        for (var gear = Player.iBetUnLockIndex + 1; gear < Table.iBetUnLockLevel.Length; gear++)
            if (Table.iBetUnLockLevel[gear] > 0 && Table.iBetUnLockVip[gear] > 0)
                return gear;
        return Math.Max(0, Player.iBetUnLockIndex);
    }

    void Close()
    {
        PlayClick();
        Object.Active = false;
    }
}
