/*
 * Leads the views through the fishing bonus, one message per step. The cast stops the reels, the
 * two camera and hook steps close the panels on the way down, and the way up opens them again in
 * reverse order. Player's bonus type, stored with the spin's result, decides whether the shark
 * joins in. The last step reactivates the reels and lets the game logic continue.
 */
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_EffectPanel.EFFECT;
using static GameLogic.Corvessa.VZ_GameDefine;

namespace GameLogic.Corvessa.View.Mediator;

// The fishing bonus: cast, dive, bites on the way up, and the win.
public sealed partial class VZ_GameLogicMediator
{
    VZ_FishContain Fishes => gameContain.GetSeabedContain().GetFishContain();

    /// <summary>
    /// Read at several steps of the sequence, so the bonus type must not change until the camera is
    /// up again.
    /// </summary>
    static bool SharkComes => Player.iObtainBonusType > 0;

    bool HandleFishingMsg(string message, object content)
    {
        switch (message)
        {
            case FISHINGCASTING: DoFishingCasting(); break;
            case CAMERAMOVEDOWN: DoCameraMoveDown(); break;
            case FISHHOOKMOVEDOWN: DoFishHookMoveDown(); break;
            case FISHHOOKMOVEDOWNCOMPLETE: DoFishHookMoveDownComplete(); break;
            case TAKINGBACK: DoTakingBack(); break;
            case FISHBITECOMPLETE: DoFishBiteComplete((object[])content); break;
            case SHARKSTRUGGLE: DoSharkStruggle(); break;
            case SHARKSTRUGGLECOMPLETE: DoSharkStruggleComplete(); break;
            case TAKINGBACKCOMPLETE: DoTakingBackComplete(); break;
            case CAMERAMOVEUPCOMPLETE: DoCameraMoveUpComplete(); break;
            case FISHINGRESULT: DoFishingResult(); break;
            case FISHINGCOMPLETE: DoFishingComplete(); break;
            default: return false;
        }
        return true;
    }

    void DoFishingCasting()
    {
        Machine.GetSlotSpin().SetSpinActive(false);
        gameContain.GetSlotContain().Casting();
        PlaySound("water_in");
    }

    /// <summary>
    /// CAMERAMOVEDOWN comes from the islander's casting clip, which is why no idle animation may
    /// interrupt the cast.
    /// </summary>
    void DoCameraMoveDown()
    {
        Close(topPanel);
        gameContain.GetSlotContain().CameraMoveDown();
        ShowEffect(EFFWATERLOADING);
    }

    void DoFishHookMoveDown()
    {
        Close(gamePanel);
        gameContain.FishHookMoveDown(SharkComes);
        PlayAmbience(isUnderWater: true);
    }

    /// <summary>
    /// Without a shark the hook is pulled in at once. With one, the warning plays first and the
    /// haul waits for a TAKINGBACK message.
    /// </summary>
    void DoFishHookMoveDownComplete()
    {
        if (SharkComes)
            DoJackpotComing(Player.iObtainBonusValue);
        else
            DoTakingBack();
    }

    void DoJackpotComing(long iJackpotValue)
    {
        ShowEffect(EFFJPCOMING);
        Fishes.JackpotComing(iJackpotValue);
        // Loops until DoSharkStruggleComplete stops it by the same name.
        Sounds.PlayEffectSound("shark_warning", loop: true);
    }

    void DoTakingBack() => gameContain.GetSeabedContain().TakingBack(false);

    /// <param name="objEx">The kind of fish and its place.</param>
    void DoFishBiteComplete(object[] objEx) => effectPanel.ShowUI(true, 0, new[] { EFFFISHVALUE, objEx[0], objEx[1] });

    void DoSharkStruggle() => ShowEffect(EFFFISHING);

    void DoSharkStruggleComplete()
    {
        effectPanel.RemoveEffectJPComing();
        effectPanel.RemoveEffectFishing();
        Close(effectPanel);
        Sounds.StopEffectSound("shark_warning");
    }

    void DoTakingBackComplete()
    {
        Open(gamePanel);
        gameContain.OutWater();
        PlayAmbience(isUnderWater: false);
        Sounds.StopEffectSound("fishing_withdraw");
    }

    void DoCameraMoveUpComplete()
    {
        Open(topPanel);
        ShowJackpot(counts: true);
        // A shark without a bonus value gets the ordinary fish ending.
        if (SharkComes && Player.iObtainBonusValue > 0)
        {
            ShowEffect(EFFBIGWIN);
            PlaySound("fish_bonus_shark");
            return;
        }
        ShowEffect(EFFFASH, topPanel.Object.LocalPosition);
        PlaySound("fish_bonus_fish");
    }

    void DoFishingResult()
    {
        // A round without a win shows nothing, but the fish are still cleared for the next bonus.
        if (Player.lAllWin > 0)
            ShowWin();
        Fishes.RemoveAllFish();
    }

    void DoFishingComplete()
    {
        Machine.GetSlotSpin().SetSpinActive(true);
        // Three matching bonus symbols have held the machine since the reels stopped; this message
        // lets the logic release it.
        Post(S_GameDefine.CHECKNEXTDOTHING);
    }

    static void PlayAmbience(bool isUnderWater)
    {
        // One ambience is stopped before the other starts, since both loop and would otherwise
        // play together.
        Sounds.StopEffectSound(isUnderWater ? "bgn_beach" : "bgn_underwater");
        Sounds.PlayEffectSound(isUnderWater ? "bgn_underwater" : "bgn_beach", loop: true);
    }
}
