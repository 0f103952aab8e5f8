namespace PelmaRosk;

/// <summary>The lines that an actor may say at one occasion.</summary>
/// <param name="Speaker">Begins the sounds' names; a number ends them.</param>
sealed record Voice(string Speaker, int Percent, int[] Numbers)
{
    public void TrySay()
    {
        if (Numbers.Length > 0 && Chance.Int(0, 100) < Percent)
            YR_GlobalParams.PlayVoice(Speaker + Numbers[Chance.Int(0, Numbers.Length)]);
    }
}
