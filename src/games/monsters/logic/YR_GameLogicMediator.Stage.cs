using static PelmaRosk.YR_MonsterController;

namespace PelmaRosk;

/// <summary>Between the monsters on the stage, their overlays on the board, and the camera.</summary>
public partial class YR_GameLogicMediator
{
    /// <summary>Seconds into the camera's flight at which the board takes the second level's background.</summary>
    const float BackgroundDelay = 1;

    bool HandleStageMsg(string key, object content)
    {
        switch (key)
        {
            case RefreshMonster: HandleInsideIsRefreshMonster(); break;
            case PlayInitAllMonster: HandleMonstersEntered(); break;
            case InitMonster: m_gamePanel.InitMonster(); break;
            case SetHpPos: PlaceOverlay(Pair<Vector3, int>(content).Item2); break;
            case SetMonsterShow:
                var (monster, show) = Pair<int, bool>(content);
                Monsters.SetShow(monster, show);
                break;
            case PlayMonsterAnim:
                var (actor, animation) = Pair<int, AnimName>(content);
                Monsters.PlayAnim(actor, animation);
                break;
            case SetMonstersIndex: Monsters.SetMonsters(Player.m_iMonstersIndex); break;
            case PlayMonstersIdle2: Monsters.PlayCurMonstersIdle2(); break;
            case MonsterRaid: m_effectPanel.MonsterRaid(); break;
            case SetCameraMove: MoveToNextGroup((bool)content); break;
            case SetCameraAnim: CameraRig.Play((YR_CameraController.AnimCam)content); break;
            case InitCamPos: CameraRig.InitCamPos((int)content); break;
            case ItemShake: CameraRig.SetCamShanked2(); break;
            case PlayItemShakeAnim: m_gamePanel.PlayIconAnimWhenMonsterShow(); break;
            case PlayBossNameAnim: m_gamePanel.PlayBossName(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>When a pair has fallen the boss roars: for the next pair, or because it stands alone.</summary>
    void HandleInsideIsRefreshMonster()
    {
        var dead = Player.m_iMonsterDieNum;
        if (dead is not (2 or BossIndex))
            return;
        Monsters.PlayAnim(BossIndex, AnimName.idle02);
        if (dead == BossIndex)
            Messaging.CloseGate();
    }

    /// <summary>Searches the first board after an entry or a jackpot, which has waited for the monsters' entrance.</summary>
    void HandleMonstersEntered()
    {
        if (!Player.m_bStart)
            m_gamePanel.InitMonster();
        TopBar.SetBaseWinGold();
        if (Player.iAutoSpinTimes == 0 && !Player.IsFreeGame)
            SlotUi.Post(PlayEliminateItem);
    }

    void PlaceOverlay(int slot)
    {
        if (slot == YR_GamePanel.BossSlot)
            m_gamePanel.InitMonster();
        else
            m_gamePanel.InitMonster(slot);
        m_gamePanel.SetMonsterPos(slot);
    }

    void MoveToNextGroup(bool moves)
    {
        m_effectPanel.MonsterRaid();
        if (Player.m_iMonstersIndex != 1)
            return;
        CameraRig.SetCamMove(moves);
        m_gamePanel.DelayTiSetMainBg(BackgroundDelay);
    }
}
