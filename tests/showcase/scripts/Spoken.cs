namespace Showcase;

/// <summary>What a text says in each language.</summary>
public sealed class Spoken : Script
{
    public string[] Words;

    public void Say(int language) => Object.Get<Text>().Text = Words[language];
}
