namespace Billiards;

public class EB_LogicCommand : CueLogicCommand;

public class EB_HttpLogicCommand : CueHttpCommand;

public class EB_SingleServer : CueSingleServer;

public class EB_QualityManage : TableQuality;

public class EB_SendMsg : CueSendMsg
{
    protected override int TimeBeginMessage => EB_FactoryMessage.EB_HIT_TIME_BEGIN_MSG;

    /// <summary>The game's sender; null while another game's sender is the shared one.</summary>
    public static new EB_SendMsg GetInstance() => (s_pInstance ??= new EB_SendMsg()) as EB_SendMsg;
}
