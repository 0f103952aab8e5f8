/*
 * Ends the visit by copying the player's data from GDUtil.myPlay into a new record, which goes
 * back with the quit call.
 */
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Showcase;

/// <summary>Hands the player back to the hall.</summary>
public class GuestMediator : BaseGameLogicMediator
{
    public override void QuitGame()
    {
        var record = AppBackCocosManager.CreateCommData();
        AppBackCocosManager.SyncBaseUserBackData(record, GDUtil.myPlay);
        AppBackCocosManager.QuitGameWithData(record, null);
    }
}
