/*
 * Brings the panels up when the player enters, resumes a free game that still has spins, and
 * applies the quality level. OnEntryNotice calls InitGame, which prepares the panels and leaves
 * the choice between a plain start and a resumed free game to CheckContinueGame. ChangeQuality
 * answers its own message later, and sets both the engine's options and the movement of the
 * background.
 */
using ProjectBase.Common.Global;

namespace Wolf;

/// <summary>The first showing of the game, and the quality that its settings ask for.</summary>
public partial class DVNL_GameLogicMediator
{
    const int LowQuality = 0, MediumQuality = 1, HighQuality = 2;

    void InitGame()
    {
        Slot_Base_LoadingPanel.GetInstance().ShowUI(false);
        // Only these four are shown here; the rule, shop, bull and setting panels are merely
        // initialised below.
        SlotUi.Show(true, m_topPanel, m_mainPanel, m_bottomPanel, m_effectPanel);
        m_topPanel.InitPanel();
        m_mainPanel.InitPanel();
        m_bottomPanel.InitPanel();
        m_effectPanel.InitPanel();
        m_rulePanel.InitPanel();
        m_shopChannelPanel.InitPanel();
        m_bullPanel.InitPanel();
        m_settingPanel.InitPanel();
        m_mainPanel.SetJpText();
        // Comes last because it calls into panels that must have been through InitPanel.
        CheckContinueGame();
    }

    void CheckContinueGame()
    {
        if (Player.iFreeTimes < 1)
        {
            m_effectPanel.PlayMusic(MainGame);
            return;
        }
        m_mainPanel.ChangeToFreeGameBg();
        m_bottomPanel.ShowFreeTimes(true);
        m_effectPanel.PlayMusic(FreeGame);
        // The bonus is added to the running total: 1000 won in the free game and a bonus of 250
        // show as 1250.
        m_bottomPanel.ShowGold(Player.iFreeTotalWin + Player.m_lBonusWin);
        m_effectPanel.ReconnectPlay();
        OfferResume(S_GameDefine.S_GameText.Line2, ClickContinueFreeGame);
    }

    void ChangeQuality(int level)
    {
        SetQuality(level);
        m_mainPanel.SetBgRigmo(level > LowQuality);
    }

    static void SetQuality(int level)
    {
        // A level outside the three cases changes none of the engine's options. Low and medium
        // share SetPlainQuality, and low then cuts further.
        switch (level)
        {
            case LowQuality:
                SetPlainQuality(QualityLevel.Low, bones: 1);
                QualityFactory.SetStreamingMipmapsActive(true);
                QualityFactory.SetResolutionScalingFixedDPIFactor(1);
                QualityFactory.SetPixelLightCount(0);
                break;
            case MediumQuality:
                SetPlainQuality(QualityLevel.Medium, bones: 2);
                break;
            case HighQuality:
                QualityFactory.SetQualityLevel(QualityLevel.High);
                QualityFactory.SetSkinWeights(4);
                QualityFactory.SetAntiAliasing(4);
                break;
        }
    }

    static void SetPlainQuality(QualityLevel level, int bones)
    {
        QualityFactory.SetQualityLevel(level);
        QualityFactory.SetSkinWeights(bones);
        QualityFactory.SetAntiAliasing(0);
        QualityFactory.SetShadowQuality(0);
        QualityFactory.SetBillboardsFaceCameraPosition(false);
        QualityFactory.SetRealtimeReflectionProbes(false);
        QualityFactory.SetSoftParticles(false);
    }
}
