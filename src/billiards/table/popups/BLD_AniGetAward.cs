using System.Numerics;

namespace Billiards;

/// <summary>Shows money that the player was given, for a level-up or as relief, and closes by itself.</summary>
public class BLD_AniGetAward : Script
{
    public enum AwardType { DEFAULT, LEVEL_UP, GET_RELIEF }

    public delegate void CallBack_AniGetAwardOK();

    const int CloseTimer = 1;
    const float ShowSeconds = 3, AmountDrop = 40;

    Image m_imgTitleBg, m_imgTitleWord;
    Text m_textMoney;
    CallBack_AniGetAwardOK m_callBack_ani_OK;

    protected override void OnCreate()
    {
        UISpriteAtlas.AddSpriteAtlas("bld_spralt_reward", BLD_Define.SceneAssets);
        m_imgTitleBg = Object.Child("reward_bg").Get<Image>();
        m_imgTitleWord = Object.Child("reward_bg/reward_title").Get<Image>();
        m_textMoney = Object.Child("reward_num").Get<Text>();
        m_textMoney.Object.LocalPosition -= new Vector3(0, AmountDrop, 0);
        Object.InitTimer_CallBack(CallBack_OnTimer);
        Hide();
    }

    /// <summary>Shows an award. If the popup is already open, it starts again.</summary>
    public void ShowAni(AwardType awardType, long liMoney, CallBack_AniGetAwardOK callback_ani_ok)
    {
        Hide();
        Object.Active = true;
        m_callBack_ani_OK = callback_ani_ok;
        m_imgTitleBg.Object.Active = awardType is AwardType.GET_RELIEF or AwardType.LEVEL_UP;
        var title = awardType == AwardType.GET_RELIEF ? "bld_reward_title_jjj" : "bld_reward_title_L";
        CommonMethod.ChangeSpriteFromAssets(m_imgTitleWord, title, true);
        m_textMoney.Text = CommonMethod.MoneyString(liMoney, 2);
        Object.SetTimer(CloseTimer, ShowSeconds, 1);
        BLD_SoundManage.PlayEffectSound("sound_get_award");
    }

    public void Hide() => Object.Active = false;

    void CallBack_OnTimer(int iTimerID, int iLeftLoopCount)
    {
        Hide();
        m_callBack_ani_OK?.Invoke();
    }
}
