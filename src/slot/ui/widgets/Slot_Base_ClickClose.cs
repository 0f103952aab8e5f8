namespace Slot_Base;

/// <summary>Hides its object shortly after a tap anywhere.</summary>
public class Slot_Base_ClickClose : Script
{
    const float Delay = 0.2f;

    protected override void OnFrame()
    {
        if (PointerInput.WasReleased)
            Later(Delay, Close);
    }

    void Close() => Object.Active = false;
}
