/*
 * Gives the game its own parameter type, by which AttachActCoin fetches its settings.
 */
namespace Wolf;

public class DVNL_GlobalParams : Slot_Active_GlobalParams;
