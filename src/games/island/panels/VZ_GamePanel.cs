namespace GameLogic.Corvessa;

/// <summary>The two views that stand in the world: the slot machine and the widgets over the island.</summary>
public class VZ_GamePanel : BasePanel
{
    public VZ_SlotGame slotGame;
    public VZ_ForgingGame forgingGame;

    protected override void OnStart() => ShowHome();

    public void ShowHome()
    {
        slotGame.Object.Active = true;
        forgingGame.Object.Active = false;
    }

    public void ShowForging()
    {
        slotGame.Object.Active = false;
        forgingGame.Object.Active = true;
    }

    public VZ_SlotGame GetSlotGame() => slotGame;

    public VZ_ForgingGame GetForgingGame() => forgingGame;
}
