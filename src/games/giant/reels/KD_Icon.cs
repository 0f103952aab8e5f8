/*
 * Adds nothing to LineIcon, from which all its behaviour comes.
 */
namespace Giant;

public class KD_Icon : LineIcon;
