namespace Hall;

/// <summary>Name and picture of the player, to be changed.</summary>
public sealed class ProfilePanel : Panel
{
    public InputField Name;

    /// <summary>By number, from 1.</summary>
    public List<Toggle> Faces = [];

    static Bank Bank => HallScreen.Desk.Bank;

    protected override void OnShow()
    {
        var (name, face) = Bank.Read(a => (a.Name, a.Face));
        Name.Text = name;
        Faces[Math.Clamp(face, 1, Faces.Count) - 1].IsOn = true;
    }

    void Rename(string name)
    {
        name = name.Trim();
        if (name == "")
            Name.Text = Bank.Read(a => a.Name);
        else if (name != Bank.Read(a => a.Name))
            Bank.Update(a => a.Name = name);
    }

    void ChooseFace(bool on)
    {
        var face = Faces.FindIndex(f => f.IsOn) + 1;
        if (on && face > 0 && face != Bank.Read(a => a.Face))
            Bank.Update(a => a.Face = face);
    }
}
