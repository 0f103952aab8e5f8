/*
 * Binds the generic slot controller to this game's scene type.
 */
namespace Thunder;

public class Torvax_GameController : SlotGameController<Torvax_GameController, Torvax_GameScene>;
