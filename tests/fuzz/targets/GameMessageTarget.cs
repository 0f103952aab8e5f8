using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.MsgIntercept;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Fuzz;

/// <summary>Messages dispatched to a game: malformed bytes must never throw. The first byte is the low byte of the message type.</summary>
sealed class GameMessageTarget : Target, IMsgBox
{
    const string Scene = "fuzz";

    BaseHandleMsgDispatcher game;

    public override string Name => "messages to a game";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        [0x04, .. XConvert.ToByte(new CommonClientResDef { strErrorMsg = "Bye" })],
        [0x05, .. XConvert.ToByte(new NetWorkTestDef())],
        [0x12, .. XConvert.ToByte(new CenterServerResDef { iNum = 1 }), .. XConvert.ToByte(new ClientServerInfoDef
        {
            iIP = 0x0100007F,
            iPort = 5000,
        })],
        [0xA1, .. XConvert.ToByte(new AuthenResDef { iUserID = 7 })],
        [0xA3, .. XConvert.ToByte(new ActivityInfoToClientMsgDef())],
        [0xA4, .. XConvert.ToByte(new ActGameBaseTaskInfoMsgDef { iState = 1 })],
        [0xA5, .. XConvert.ToByte(new ActGameBaseTaskTipsMsgDef { szGameClientTips = "Tip" })],
    ];

    public override void Read(byte[] input)
    {
        if (input.Length == 0)
            return;
        // Set each time: other tests of the process have scenes and boxes of their own.
        Scenes.ActiveName = Scene;
        CMsgBox.ShareMsgBox().ImpMsgBox(this);
        game ??= Begin();
        game.HandleMsgDispatcher(0xFF00 + input[0], input[1..], input.Length - 1);
    }

    static BaseHandleMsgDispatcher Begin()
    {
        GDUtil.init();
        return new BaseHandleMsgDispatcher([new BaseGameLogicMediator()], [new SceneObject("game").Add<BaseGameLogicCommand>()], Scene);
    }

    void IMsgBox.Show(string msg, MsgBoxType type, SEL_MenuHandler confirm, SEL_MenuHandler cancel, bool close, int seconds) { }
    void IMsgBox.SetMsgBoxBtnName(string confirmName, string cancelName, string closeName) { }
    void IMsgBox.CloseDialog() { }
}
