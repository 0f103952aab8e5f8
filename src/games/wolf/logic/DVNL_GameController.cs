/*
 * Binds the shared slot controller to this game's scene type and adds nothing.
 */
namespace Wolf;

public class DVNL_GameController : SlotGameController<DVNL_GameController, DVNL_GameScene>;
