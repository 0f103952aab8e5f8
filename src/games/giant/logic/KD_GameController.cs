/*
 * Binds the generic slot controller to this game's scene, adding nothing.
 */
namespace Giant;

public class KD_GameController : SlotGameController<KD_GameController, KD_GameScene>;
