/*
 * Connects the thunder game's main, effect, bottom and loading panels by turning messages into
 * calls on them. The effect panel posts a message when a step is reached, HandleInsideMsg passes
 * it to the panel concerned, and what it does not know goes to the base class. An entry notice
 * sets the panels up, EnterRoom then restores the state of play and hides the loading panel, and
 * ShowLook dresses the board for the main game or a series. Amounts and multipliers are read from
 * the player node, not kept here.
 */
using ProjectBase.Game.SCommon.Logic;

namespace Thunder;

/// <summary>The thunder game's view: the cascade's flow, with the strikes, the eagle, the win notes and the series' multiplier.</summary>
public class Torvax_GameLogicMediator : OrbMediator
{
    static Torvax_GameLogicMediator ms_instance;

    public Torvax_MainPanel m_mainPanel;
    public Torvax_EffectPanel m_effectPanel;

    /// <summary>
    /// Hides the base class's member to give this game's player type without casts.
    /// </summary>
    static new Torvax_PlayerNode Player => GDUtil.MyPlay<Torvax_PlayerNode>();
    static Torvax_LoadingPanel LoadingPanel => (Torvax_LoadingPanel)Slot_Base_LoadingPanel.GetInstance();

    protected override FallingBoard Board => m_mainPanel;
    protected override CascadeEffectPanel Effects => m_effectPanel;
    protected override Torvax_WinNoteNode Notes => m_mainPanel.m_winNoteNode;

    /// <summary>
    /// The first call creates the one instance; later calls return it.
    /// </summary>
    public static new Torvax_GameLogicMediator GetInstance() => ms_instance ??= new();

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case PlayThunderEarly: m_effectPanel.PlayTorvaxHoldThunder(); break;
            case PlayThunder:
                m_effectPanel.PlayThunder((int)msgContent);
                // In a series the bolt strikes without shaking the eagle.
                if (!Player.IsFreeGame)
                    m_mainPanel.PlayEagleSmallShock();
                break;
            case PlayShock: m_mainPanel.PlayShock(); break;
            case PlayEagleLookDown: m_mainPanel.PlayEagleLookDown(); break;
            case PlayEagleBigShock: m_mainPanel.PlayEagleBigShock(); break;
            case PlayEagleEnter: m_mainPanel.PlayEagleEnter(); break;

            // Each arrival sets a new target instead of adding to the last. With a spin win of
            // 200, contents of 3 and then 8 roll the gold to 600 and then 1600.
            case MainGameOneMultipleFlyEnd: m_bottomPanel.SetGoldRollTo(Player.m_lSpinWin * (int)msgContent, 0); break;
            case FreeGameOneMultipleFlyEnd:
                m_mainPanel.SetFreeTotalMultiple((int)msgContent);
                m_mainPanel.PlayAnimTotalMultipleBurst();
                break;
            case PlayEffTotalMultipleFly: m_mainPanel.PlayEffTotalMultipleFly(); break;
            case PlayEffTotalMultipleFlyEnd:
                m_mainPanel.CloseEffTotalMultipleFly();
                // The scatters' win is left out of the series' running amount: a total of 900 with
                // a scatter win of 300 rolls to 600.
                m_bottomPanel.SetGoldRollTo(Player.iFreeTotalWin - Player.m_lScatterWin, 0);
                break;

            case PlayChangeGameTypeUI: ChangeGameType((int)msgContent); break;
            case PlayAnimFreeGameBgLighting: m_mainPanel.PlayAnimFreeGameBgLighting(); break;
            case RefrashFreeTimes: m_bottomPanel.RefreshFreeTimes(); break;
            case S_GameDefine.CHANGEQUALITY: m_mainPanel.ChangeQuality((int)msgContent); break;
            // While the loading panel is up this message is swallowed. Afterwards the condition
            // fails and the default case hands it to the base class.
            case S_GameDefine.SHOWBULLPANEL when LoadingPanel.Object.Active: break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    protected override void OnEntryNotice() => InitGame();

    /// <summary>Sets the panels up behind the loading panel, once: a second entry notice must not bind their buttons again.</summary>
    public void InitGame()
    {
        if (m_mainPanel.IsSetUp)
            return;
        Slot_Base_SpeedUp.GetInstance().Init();
        LoadingPanel.PlayLoadingTranslation();
        InitPanels();
        m_settingPanel.InitPanel();
    }

    /// <summary>The loading panel's transition is over.</summary>
    public override void EnterRoom()
    {
        base.EnterRoom();
        CheckContinueGame();
        // Hidden last, so that the restored game is already in place when it comes into view.
        LoadingPanel.ShowUI(false);
    }

    public override void CheckContinueGame()
    {
        base.CheckContinueGame();
        // A round count of at least 1 means that a series is being resumed: the badge gets its
        // multiplier back. It is set after the base call, since ShowLook resets the badge and
        // would wipe an earlier value. Otherwise the eagle makes its entrance and the god looks at
        // it.
        if (Player.iFreeTotalRound >= 1)
        {
            m_mainPanel.SetFreeTotalMultiple(Player.m_iFreeGameMultiple);
            m_mainPanel.CheckPlayAnimFreeTotalMultiple();
        }
        else
        {
            m_effectPanel.PlayTorvaxLookEagle();
            m_mainPanel.PlayEagleEnter();
        }
    }

    public override void RoundWin()
    {
        base.RoundWin();
        // A round without a win stays silent.
        if (Player.m_lRoundWin > 0)
            PlaySound(Torvax_SoundClip.torvax_main_smallwin);
    }

    protected override void SendStartRequest(int gameType) => Torvax_GameSendMsg.SendStartGameReq(gameType);

    /// <summary>
    /// Dresses the board for one game type. Only a series hides the note number and resets the
    /// badge's multiplier; the note's background and the shock are set for both types.
    /// </summary>
    protected override void ShowLook(int gameType)
    {
        if (gameType == FreeGame)
        {
            Notes.SetNoteNumState(false);
            m_mainPanel.ChangeToFreeGameBg();
            m_mainPanel.ResetFreeTotalMultiple();
        }
        else
        {
            m_mainPanel.ChangeToMainGameBg();
        }
        Notes.ChangeNoteDi(gameType);
        m_mainPanel.ChangeShock(gameType);
    }
}
