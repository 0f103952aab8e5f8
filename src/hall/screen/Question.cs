namespace Hall;

/// <summary>A message box, with yes and no or with one button.</summary>
public sealed class Question : Panel
{
    public Text Words;
    public SceneObject Yes, No, Fine;

    Action agreed;

    public void Tell(string text) => Show(text, null);

    public void Ask(string text, Action yes) => Show(text, yes);

    void Show(string text, Action yes)
    {
        agreed = yes;
        Words.Text = text;
        Yes.Active = No.Active = yes != null;
        Fine.Active = yes == null;
        Open();
    }

    void Agree()
    {
        Close();
        agreed();
    }
}
