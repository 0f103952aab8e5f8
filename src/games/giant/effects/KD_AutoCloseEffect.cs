/*
 * Adds nothing to the behaviour it inherits from its base class.
 */
namespace Giant;

public class KD_AutoCloseEffect : Slot_Base_AutoCloseEffect;
