using System.Globalization;
using static Slot_Base.Slot_Active_GameDefine;

namespace Slot_Base;

/// <summary>The data, texts, sounds and number formats that the treasure hunt's views share.</summary>
static class HuntUi
{
    // The states of the whole hunt and of each stage.
    public const int NotStarted = 0, Running = 1, Ended = 2;

    /// <summary>The lowest rank that is shown as a number. Players below it see this number followed by a plus.</summary>
    const int LastRank = 1000;

    /// <summary>On a wide screen, objects at the edges move outward by this fraction of the extra width.</summary>
    const float EdgeShare = 0.1f;

    public static VokrTableData Hunt => GDUtil.TableItem<Slot_Active_TableItem>().m_vokrData;
    public static VokrPlayerData HuntPlayer => GDUtil.MyPlay<Slot_Active_PlayerNode>().m_vokrData;
    public static S_GlobalParams Formats => GDUtil.GlobalParams<S_GlobalParams>();
    public static ScenodePoolContain Pool => ScenodePoolContain.GetInstance();

    public static string TextOf(Vokr_GameText key) => GlobeText.GetBaseGameText(key.ToString(), "");

    public static string TextOf(Vokr_GameText key, object value) => TextOf(key).Replace("{0}", $"{value}");

    public static void PostTip(string text) => SlotUi.Post(VokrPlayMsgTip, text);

    public static string StageStart(int stage) => Format(Hunt.GetStageLocalDt(stage, true));

    public static string StageEnd(int stage) => Format(Hunt.GetStageLocalDt(stage, false));

    public static string ShortMoney(long amount) => Formats.GetAbbrNum(amount, false);

    public static string RankText(int rank) => rank > LastRank ? $"{LastRank}+" : $"{rank}";

    public static Sprite PrizeSprite(int symbol)
    {
        var name = $"wokr_Icon_{symbol}";
        if (UISpriteAtlas.HasSprite(name))
            return UISpriteAtlas.GetSprite(name);
        Log.Error($"空图片:{name}");
        return null;
    }

    /// <summary>Sets the button's only handler, so that a second set-up doesn't add another one.</summary>
    public static void SetClickHandler(Button button, Action handler)
    {
        button.Click.Clear();
        button.Click.Add(handler);
    }

    /// <summary>Shows or hides the parent of the component's object.</summary>
    public static void ShowGroup(bool shown, Component member) => member.Object.Parent.Active = shown;

    public static void PinLeft(SceneObject o) => NodeScreenAdapter.SetAdapterInfo(o, NodeScreenAdapter.DIR.LEFT, EdgeShare);

    public static void PinRight(SceneObject o) => NodeScreenAdapter.SetAdapterInfo(o, NodeScreenAdapter.DIR.RIGHT, EdgeShare);

    static string Format(DateTime time) => time.ToString("dd/MM HH:mm:ss", CultureInfo.InvariantCulture);
}
