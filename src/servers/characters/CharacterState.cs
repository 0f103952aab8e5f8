using Servers.Slot;

namespace Servers.Characters;

public sealed class CharacterState : CascadeState
{
    public int Equipped = Cast.Members[0].Id;

    /// <summary>The number of characters that the player owns, counted from the first, and the experience of the next one.</summary>
    public int Owned = 1, Experience;

    /// <summary>True when the running spin has unlocked the last owned character.</summary>
    public bool HasJustUnlocked;

    /// <summary>True when the next spin may keep this board's orbs.</summary>
    public bool OffersHelp;

    public bool Owns(int id) => Cast.Members.Take(Owned).Any(member => member.Id == id);

    public override bool IsValid() => base.IsValid() && Owned >= 1 && Owned <= Cast.Members.Length && Experience >= 0 && Owns(Equipped);
}
