namespace Billiards;

/// <summary>What a control tells the beginner's guide: who it is, and what the player did to it.</summary>
public static class GuideEvents
{
    public const string Stick = "stick", Power = "power", Wheel = "wheel";
    public const string Down = "pointer_down", Drag = "pointer_drag", Up = "pointer_up", Click = "pointer_click";
}
