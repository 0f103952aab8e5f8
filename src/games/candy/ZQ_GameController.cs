/*
 * Binds the shared slot controller to this game's scene type, adding nothing.
 */
namespace Game_Logic.Zestorine.Controller;

public class ZQ_GameController : SlotGameController<ZQ_GameController, ZQ_GameScene>;
