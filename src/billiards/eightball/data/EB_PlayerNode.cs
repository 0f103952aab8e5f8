namespace Billiards;

public class EB_PlayerNode : CuePlayerNode;

public class EB_GlobalParams : AG_GlobalParams;
