using System.Globalization;

namespace Slot_Base;

/// <summary>
/// A developer's tool that changes the speeds of the falling reels during the game. A column uses new values from its next movement
/// on.
/// </summary>
public class ReelSpeedOverlay : Script
{
    public SceneObject m_objOpen, m_objEditor;
    public InputField m_strA, m_strB, m_strC;

    public void Open()
    {
        m_strA.Text = $"{FallingReel.m_strA}";
        m_strB.Text = $"{FallingReel.m_strB}";
        m_strC.Text = $"{FallingReel.m_strC}";
        Show(isOpen: true);
    }

    public void Close() => Show(isOpen: false);

    public virtual void Confirm()
    {
        Take(m_strA, ref FallingReel.m_strA);
        Take(m_strB, ref FallingReel.m_strB);
        Take(m_strC, ref FallingReel.m_strC);
        Close();
    }

    /// <summary>Reads a number from the field. If it is invalid, the value stays the same and the result is false.</summary>
    protected static bool Take(InputField field, ref float value)
    {
        if (!float.TryParse(field.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !float.IsFinite(number))
            return false;
        value = number;
        return true;
    }

    void Show(bool isOpen)
    {
        m_objEditor.Active = isOpen;
        m_objOpen.Active = !isOpen;
    }
}
