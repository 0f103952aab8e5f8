using Servers.Slot;

namespace Servers.Characters;

public sealed class CharacterState : CascadeState
{
    public int Equipped = Cast.Members[0].Id;

    /// <summary>So many characters are owned, from the first on; the next one has gathered so much.</summary>
    public int Owned = 1, Experience;

    /// <summary>The running spin has unlocked the last of them.</summary>
    public bool HasJustUnlocked;

    /// <summary>The next spin may keep this board's orbs.</summary>
    public bool OffersHelp;

    public bool Owns(int id) => Cast.Members.Take(Owned).Any(member => member.Id == id);

    public override bool IsValid() => base.IsValid() && Owned >= 1 && Owned <= Cast.Members.Length && Experience >= 0 && Owns(Equipped);
}
