using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The speed button. A tap changes to the next speed, or tells players who may not use it how to get it.</summary>
public class Slot_Base_Eff_SpeedUp : Script
{
    const int IslandGame = 76;
    /// <summary>The click sound in the island game, which has none of the shared sounds.</summary>
    static readonly string islandClick = "ui_button_open";

    public Button m_btnSpeedUp;
    public Text m_textSpeedUp;
    public StateMachine m_aniSpeedUp;
    public Skeleton m_spiSpeedUp;

    static Slot_Base_SpeedUp Speed => Slot_Base_SpeedUp.GetInstance();
    static bool IsAllowed => Speed.GetAllowState() == 1;
    static int Factor => IsAllowed ? Speed.GetSpeedUI() : 1;

    public virtual void InitAddSpeed()
    {
        Show(Speed.m_iSpeedUpFlag == 1, m_btnSpeedUp);
        if (Speed.m_iSpeedUpFlag != 1)
            return;
        m_btnSpeedUp.Click.Add(ClickAddSpeed);
        ChangeTextAddSpeed();
        ChangeSpiAddSpeed();
    }

    public void ChangeTextAddSpeed() => m_textSpeedUp.Text = $"*{Factor}";

    public void ChangeSpiAddSpeed()
    {
        m_spiSpeedUp.Set(Factor == 1 ? "x1" : "x2", true);
        m_aniSpeedUp.Speed = Factor == 1 ? 0 : 1;
    }

    public void ClickAddSpeed()
    {
        if (GameId == IslandGame)
            SoundFactory.GetInstance().PlayEffectSound(islandClick);
        else
            PlayClick();
        if (!IsAllowed)
        {
            CMsgBox.ShareMsgBox().Show(BaseText(S_GameDefine.S_GameText.Line23), MsgBoxType.MESSAGE_ASK, GoDownLoad);
            return;
        }
        Speed.ChangeToNextLevel();
        ChangeTextAddSpeed();
        ChangeSpiAddSpeed();
    }

    public void GoDownLoad() => Speed.OpenUrl();
}
