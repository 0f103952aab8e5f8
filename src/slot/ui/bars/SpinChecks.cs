using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Checks the conditions for a paid spin, and shows a message box when one is not met.</summary>
public static class SpinChecks
{
    public static bool ChargesInHall => GlobeData.GetInstance().m_pMobrixUserLoginData.iGotoHallCharge == 1;

    /// <summary>Requests a number of spins if the player's level and money are high enough.</summary>
    public static void RequestSpins(int count, long totalBet)
    {
        var neededLevel = Slot_Base_CocosProfiles.GetInstance().GetSpinLvLimit();
        if (Player.fNowExp < neededLevel)
            Warn(string.Format(BaseText(S_GameText.Line25), neededLevel));
        else if (Player.iMoney >= totalBet)
            Post(SPIN, count);
        else
            ShowShortOfMoney();
    }

    public static void ShowShortOfMoney()
    {
        if (ChargesInHall)
            ShowChargeInHall();
        else
            Warn(BaseText(S_GameText.Line4), () => Post(SHOWSHOPPANEL));
    }

    public static void ShowChargeInHall() => Warn(BaseText(S_GameText.Line27));

    static void Warn(string text, SEL_MenuHandler confirm = null) => CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING, confirm);
}
