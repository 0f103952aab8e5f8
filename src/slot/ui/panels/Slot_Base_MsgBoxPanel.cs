/*
 * Gives the inherited dialog's controls a second set of names, adds the click sound to its three
 * buttons on creation, and requests the tip background on start.
 */
namespace Slot_Base;

public enum comm_msg_box_res { comm_msg_bk_0 }

/// <summary>The framework's message box with the click sound of the slot games and the host's picture behind tips.</summary>
public class Slot_Base_MsgBoxPanel : MsgBoxPanel
{
    public SceneObject m_objMsg { get => objMsg; set => objMsg = value; }
    public SceneObject m_objTips { get => objTips; set => objTips = value; }
    public Button m_btnConfirm { get => confirmBtn; set => confirmBtn = value; }
    public Button m_btnCancel { get => cancelBtn; set => cancelBtn = value; }
    public Button m_btnClose { get => closeBtn; set => closeBtn = value; }
    public Text m_textMsg { get => msgLabel; set => msgLabel = value; }
    public Text m_textTips { get => tipsLabel; set => tipsLabel = value; }
    public Image m_imgTipBg;

    protected override void OnCreate()
    {
        // Each button is dereferenced here, so all three must be assigned before this runs.
        foreach (var button in new[] { m_btnConfirm, m_btnCancel, m_btnClose })
            button.Click.Add(SlotUi.PlayClick);
        base.OnCreate();
    }

    /// <summary>
    /// The enum member's name is the sprite name, so renaming the member changes the picture
    /// requested.
    /// </summary>
    protected override void OnStart() => SlotUi.SetHostSprite(m_imgTipBg, nameof(comm_msg_box_res.comm_msg_bk_0));
}
