/*
 * Binds the shared slot controller to this game's scene, adding nothing.
 */
namespace Characters;

public class WQ_GameController : SlotGameController<WQ_GameController, WQ_GameScene>;
