/*
 * Gives panel tests a scene root and fresh player and table data, and takes the place of the
 * message dispatcher and the message box. The constructor registers the instance for both, so
 * posted messages and box texts land in lists that a test can read. Build makes a panel with its
 * parts bound, and Play moves the scene on frame by frame. Dispose destroys the scene and resets
 * static state, which would otherwise reach the next test.
 */
using MobrixBase.AssetLoad;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot.Tests;

/// <summary>A scene for one panel, which keeps what the panel posts and which message boxes it opens.</summary>
public abstract class PanelTest : IHandleMsgDispatcher, IMsgBox, IDisposable
{
    protected readonly SceneObject root = new("PanelTest");
    protected readonly List<(string Key, object Content)> posted = [];
    protected readonly List<string> boxes = [];
    /// <summary>
    /// Gets the key of each posted message after it is in the list, so a handler finds its own
    /// message there as the last one.
    /// </summary>
    protected Action<string> onPost;

    protected static S_PlayerNode Player => GDUtil.MyPlay<S_PlayerNode>();
    protected static S_TableItem Table => GDUtil.TableItem<S_TableItem>();

    protected PanelTest()
    {
        GDUtil.init<S_PlayerNode, S_TableItem, S_GlobalParams>();
        GDUtil.globalParams.m_strHttpKey = GetKey();
        SetBet(100);
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(this);
        CMsgBox.ShareMsgBox().ImpMsgBox(this);
    }

    /// <summary>
    /// One bet on one line makes the unit bet equal to the total: 100 x 1 x 1 = 100.
    /// </summary>
    protected static void SetBet(int total) =>
        (Player.iUnitBet, Player.iBetNum, Player.iLineNum, Player.m_lTotalBet) = (total, 1, 1, total);

    protected static void Play(float realSeconds)
    {
        // The time is rounded to whole frames of a sixtieth of a second, so 0.1 gives 6 frames and
        // 2.1 gives 126.
        for (var frame = 0; frame < MathF.Round(realSeconds * 60); frame++)
            Loop.Step(1 / 60f);
    }

    /// <summary>The panel with a hidden stand-in for every object and engine component that a layout would bind.</summary>
    protected T Build<T>() where T : Component, new()
    {
        // Stays inactive until the fields are set, so the panel is first active with its parts in
        // place.
        var o = new SceneObject(typeof(T).Name, root) { Active = false };
        var panel = o.Add<T>();
        foreach (var field in typeof(T).GetFields())
        {
            // Only public fields are looked at. Those whose type derives from Script, and plain
            // values, keep what the panel itself gave them.
            var isComponent = field.FieldType.IsSubclassOf(typeof(Component)) && !field.FieldType.IsSubclassOf(typeof(Script));
            if (!isComponent && field.FieldType != typeof(SceneObject))
                continue;
            var part = new SceneObject(field.Name, o) { Active = false };
            field.SetValue(panel, isComponent ? part.Add(field.FieldType) : part);
        }
        o.Active = true;
        return panel;
    }

    public void Dispose()
    {
        root.DestroyNow();
        AssetUtil.DestoryAsset();
        CMsgBox.ShareMsgBox().ImpMsgBox(null);
        Slot_Base_SkinBtnSpinProfiles.m_skinBtnSpinInfo = null;
        Time.Scale = 1;
        Time.MachineClock = () => DateTime.UtcNow;
        PointerInput.LetGo();
        // A last step of no length, after the scene is destroyed and the clock and pointer are
        // reset.
        Loop.Step(0);
        GC.SuppressFinalize(this);
    }

    public string GetKey() => "panels";

    void IHandleMsgDispatcher.HandleInteralMsgDispatcher(string key, object content)
    {
        posted.Add((key, content));
        onPost?.Invoke(key);
    }

    void IHandleMsgDispatcher.HandleMsgDispatcher(int type, byte[] message, int length) { }
    void IMsgBox.Show(string text, MsgBoxType type, SEL_MenuHandler confirm, SEL_MenuHandler cancel, bool close, int seconds) =>
        boxes.Add(text);
    void IMsgBox.SetMsgBoxBtnName(string confirm, string cancel, string close) { }
    void IMsgBox.CloseDialog() { }
}
