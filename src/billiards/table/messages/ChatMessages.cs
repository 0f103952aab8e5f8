using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>A prop thrown from one seat at another.</summary>
public partial class FaceChatMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>0 when it may be shown.</summary>
    public sbyte cRes;
    public sbyte cSendPos, cAceptPos, cType;
    public int iUseMoney;
}

public partial class GameChatInfoDef : WireRecord
{
    /// <summary>Values of <see cref="cChatType"/>.</summary>
    public const sbyte QuickPhrase = 1, Emote = 2;

    public MsgHeadDef msgHeadInfo;
    /// <summary>The speaker's seat; the server fills it in.</summary>
    public sbyte cTableNumExtra;
    public sbyte cChatType, cIndex;
    [My(256)] public string szContent;
}

public partial class SendGiftPropDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cRes, cSendPos, cAceptPos, cPropNum;
    public int iPropID, iAddCharmValue, iSendUserID, iBuff2;
}
