/*
 * Gives snooker its own types of the shared cue-game classes, adding no members.
 */
namespace Billiards;

public class SNK_LogicCommand : CueLogicCommand;

public class SNK_HttpLogicCommand : CueHttpCommand;

public class SNK_SingleServer : CueSingleServer;

public class SNK_QualityManage : TableQuality;
