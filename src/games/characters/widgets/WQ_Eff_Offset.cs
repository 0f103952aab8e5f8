/*
 * Finds the first burst whose symbol matches, then gives its data to the particles and its colour
 * to the ring; Show needs an entry for its symbol.
 */
namespace Characters;

/// <summary>A symbol flies apart in its own colours.</summary>
public class WQ_Eff_Offset : Script
{
    public sealed class Burst : FieldGroup
    {
        public int Symbol;
        public ParticleData Pieces;
        public Color Light;
    }

    public List<Burst> Bursts = [];
    public Particles Pieces;
    public Image Ring;

    public void Show(int symbol)
    {
        var burst = Bursts.Find(each => each.Symbol == symbol);
        Pieces.Data = burst.Pieces;
        Ring.Color = burst.Light;
    }
}
