/*
 * Shows one step of the guide at a time by copying the real button into this panel and setting a
 * hand beside it. ShowUI chooses the step from the contents of its argument array, and both steps
 * end in PointAtCopy, which keeps the copy in btnForging. While that field is set, further
 * requests are ignored, so RemoveGuideForging, which ShowUI(false) calls, has to run between two
 * steps. A press on the copy posts a message and leaves the copy in place.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>Leads a new player to the first forging: it dims the screen and points at a copy of the one button to press.</summary>
public sealed class VZ_GuidePanel : BasePanel
{
    public enum GUIDE { OPENFORGING, FORGING }

    const int UiLayer = 5;

    static readonly Vector3 handOffset = new(70, -20, 0);

    Button btnForging;
    SceneObject eff_rigmo_tuvelos_hand;
    int iBuildID = -1, iForgingIndex = -1, iForgingHammer = -1;

    protected override void OnCreate()
    {
        eff_rigmo_tuvelos_hand = TransformUtil.getChildObj(this, "eff_rigmo_tuvelos_hand");
        eff_rigmo_tuvelos_hand.Active = false;
    }

    protected override void OnStart() => ShowUI(false, 0, null);

    public override void ShowUI(bool value, int depth, object objEx)
    {
        base.ShowUI(value, depth, objEx);
        // The types and their order decide the step. The first pattern allows extra elements, the
        // second needs exactly six, and an argument that fits neither adds no button.
        if (!value)
            RemoveGuideForging();
        else if (objEx is object[] and [GUIDE.OPENFORGING, Button open, ..])
            SetGuideOpenForging(open);
        else if (objEx is object[] and [GUIDE.FORGING, Button forge, Vector3 point, int building, int level, int price])
            SetGuideForging(forge, point, building, level, price);
    }

    public void SetGuideOpenForging(Button button)
    {
        if (btnForging != null)
            return;
        // Converted by way of world coordinates, since the bar's parents are anchored to the screen's edges.
        var copy = PointAtCopy(button, Object.ToLocal(button.Object.Position) with { Z = 0 }, OnClickOpenForging);
        copy.Rotation = button.Object.Rotation;
        copy.LocalScale = button.Object.LocalScale;
    }

    public void SetGuideForging(Button button, Vector3 point, int iBuildID, int iForgingIndex, int iForgingHammer)
    {
        // When the point cannot be converted, nothing is created and btnForging stays null, so the
        // step can be requested again.
        if (btnForging != null || !BuildView.ToPanel(point, this, out var place))
            return;
        var copy = PointAtCopy(button, place, OnClickForging);
        copy.LocalRotation = Quaternion.Identity;
        copy.LocalScale = Vector3.One;
        // The parameters hide the fields of the same name; without "this" the values would not
        // reach OnClickForging.
        this.iBuildID = iBuildID;
        this.iForgingIndex = iForgingIndex;
        this.iForgingHammer = iForgingHammer;
    }

    public void RemoveGuideForging()
    {
        if (btnForging == null)
            return;
        btnForging.Object.Destroy();
        // Clearing the field lets the next SetGuide call past its guard.
        btnForging = null;
    }

    public void OnClickOpenForging()
    {
        // The guide appears during the entry flight or a round, which must end first.
        if (Player.pGameStatus != S_GameDefine.S_GameStatus.Idle)
            return;
        PlaySound("ui_switch");
        Post(VZ_GameDefine.OPEN_FORGING);
    }

    public void OnClickForging()
    {
        PlaySound("ui_button_click");
        Post(VZ_GameDefine.FORGING, new[] { iBuildID, iForgingIndex, iForgingHammer });
    }

    SceneObject PointAtCopy(Button original, Vector3 place, Action press)
    {
        var copy = original.Object.Copy(Object);
        UIRootTools.SetLayer(copy, UiLayer);
        copy.Name = original.Object.Name;
        copy.Active = true;
        copy.LocalPosition = place;
        btnForging = copy.Get<Button>();
        btnForging.Click.Add(press);

        eff_rigmo_tuvelos_hand.LocalPosition = place + handOffset;
        eff_rigmo_tuvelos_hand.Active = true;
        // The copy joined the panel after the hand, so the hand has to move to the last place to
        // stay on top of it.
        eff_rigmo_tuvelos_hand.MoveLast();
        return copy;
    }
}
