/*
 * Loads timing values from the preferences into static fields of YR_TableItem, by reflection, and
 * lets them be edited. OnCreate sets each listed field, with or without an input, so the current
 * player must be known by then. OnStart shows the first fields in the inputs and listens for
 * edits. Edit limits an entry, then writes it to the field, the input and the preferences.
 */
using System.Globalization;
using System.Reflection;
using static PelmaRosk.YR_TableItem;

namespace PelmaRosk;

/// <summary>Lets a developer tune the game's timing values. They are stored by user and replace those of the table.</summary>
public class YR_SetSpeedPanel : BasePanel
{
    const float InPlaceOfNegative = 0.01f, Largest = 5;

    /// <summary>Fields of the table, and what each is when nothing is stored. The first ones have an input each.</summary>
    static readonly (string Name, float Default)[] values =
    [
        (nameof(icon), 0.2f), (nameof(roller), 0.1f), (nameof(oldFill), 0.2f), (nameof(newFill), 0.2f),
        (nameof(mainLink), 1), (nameof(ReplaceInterval), 1.5f), (nameof(ellTimeAdd), 0.1f), (nameof(iconInterval), 0.1f),
        (nameof(freeicon), 0.2f), (nameof(freeroller), 0.1f), (nameof(freeoldFill), 0.2f), (nameof(freenewFill), 0.2f),
        (nameof(freeLink), 1), (nameof(freeReplaceInterval), 1.5f), (nameof(freeellTimeAdd), 0.1f), (nameof(freeiconInterval), 0.1f),
        (nameof(startIconInterval), 0.2f), (nameof(startRoller), 0.1f), (nameof(startFill), 0.2f),
        (nameof(goldFly), 1), (nameof(baseWin), 0.5f), (nameof(goldWin), 0.5f),
        (nameof(ms_fFreeClose), 3), (nameof(ms_fMonsterRefText), 2), (nameof(m_fAttackEff), 0.5f),
        (nameof(ms_fMonsterTextShow), 1), (nameof(ms_fMonsterHpShow), 1), (nameof(ms_fFreeNumAdd), 0.5f),
    ];

    /// <summary>
    /// Paired with values by index: the inputs must be in the table's order, and there can't be
    /// more of them than entries.
    /// </summary>
    public InputField[] m_Inputs;
    public Button m_btnClos;

    protected override void OnCreate()
    {
        foreach (var (name, usual) in values)
            FieldOf(name).SetValue(null, Prefs.GetFloat(KeyOf(name), usual));
    }

    protected override void OnStart()
    {
        foreach (var (index, input) in m_Inputs.Index())
        {
            SetInput(index, (float)FieldOf(values[index].Name).GetValue(null));
            input.Finished.Add(text => Edit(index, text));
        }
        m_btnClos.Click.Add(ClickClose);
    }

    public void SetInput(int index, float value) => m_Inputs[index].Text = $"{value}";
    /// <summary>
    /// Limits a value: -1 becomes 0.01, 0 stays 0 and 9 becomes 5.
    /// </summary>
    public float SetValue(float fValue) => fValue < 0 ? InPlaceOfNegative : Math.Min(fValue, Largest);
    public void ClickClose() => ShowUI(false, 0, null);

    void Edit(int index, string text)
    {
        // Text that is no number changes nothing. NaN has to be refused here, since SetValue would
        // let it through: it is not below zero, and Math.Min returns it.
        if (!float.TryParse(text, CultureInfo.InvariantCulture, out var entered) || float.IsNaN(entered))
            return;
        var value = SetValue(entered);
        var name = values[index].Name;
        FieldOf(name).SetValue(null, value);
        SetInput(index, value);
        Prefs.SetFloat(KeyOf(name), value);
        Prefs.Save();
    }

    static FieldInfo FieldOf(string name) => typeof(YR_TableItem).GetField(name);
    /// <summary>
    /// The field's name is part of the key, so renaming a field leaves its stored values unread.
    /// </summary>
    static string KeyOf(string name) => YR_PlayerNode.Current.szUserName + name;
}
