using Engine;

namespace Packer.Art;

/// <summary>How the height of a body grows from its edge inwards.</summary>
public enum Edge { Round, Slant, Hollow, Ridge, Flat }

/// <summary>What a shape is made of. Lengths are design pixels, strengths 0 to 1 unless said.</summary>
public sealed record Look(Ramp Ramp)
{
    public Edge Edge { get; init; } = Edge.Round;

    /// <summary>Width of the edge that rises; <see cref="Steep"/> 1 rises as much as it is wide.</summary>
    public float Bevel { get; init; } = 8;
    public float Steep { get; init; } = 1;

    /// <summary>Smooths the height, so that a star becomes a pillow instead of a pyramid.</summary>
    public float Soft { get; init; }

    /// <summary>Adds this to the shape on all sides, with round corners.</summary>
    public float Grow { get; init; }

    /// <summary>1 reflects its surroundings as metal does, 0 is diffuse paint.</summary>
    public float Metal { get; init; }

    /// <summary>Moves the whole body along its ramp: below 0 darker.</summary>
    public float Tone { get; init; }

    /// <summary>Lighter at the top than at the bottom by this part of the ramp.</summary>
    public float Slope { get; init; } = 0.22f;

    /// <summary>Lighter in the middle than at its corners, for large plates.</summary>
    public float Core { get; init; }

    /// <summary>The width of an inner shadow from the top left, as if the body lay in a recess.</summary>
    public float Sunk { get; init; }

    /// <summary>Strength and exponent of the specular highlight.</summary>
    public float Shine { get; init; } = 0.5f;
    public float Tight { get; init; } = 24;

    /// <summary>A bright reflection over the upper half, kept away from the edge.</summary>
    public float Gloss { get; init; }
    public float GlossInset { get; init; } = 3;

    /// <summary>Bounce light on the lower edge.</summary>
    public float Bounce { get; init; } = 0.25f;

    public float Outline { get; init; } = 2.5f;
    public Color? Line { get; init; }

    /// <summary>The drop shadow: its offset, its blur and its opacity.</summary>
    public float Drop { get; init; } = 3;
    public float Blur { get; init; } = 5;
    public float Shadow { get; init; } = 0.4f;

    /// <summary>Grain in the surface: a height and a tone for each place.</summary>
    public Grain Grain { get; init; }

    /// <summary>This look without outline and shadow, for a part that lies on another body.</summary>
    public Look Bare => this with { Outline = 0, Shadow = 0 };
}

/// <summary>Gives for a place in design pixels the height of the grain and what it adds to the tone.</summary>
public delegate (float Height, float Tone) Grain(float x, float y);
