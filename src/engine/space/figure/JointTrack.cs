using System.Numerics;

namespace Engine;

/// <summary>The keys of one joint's turn, move or scale in a clip.</summary>
/// <param name="Path">Leads from the player to the figure, or to an object above it.</param>
/// <param name="Joint">A joint's name; without ".L" or ".R" it means both of a pair.</param>
/// <param name="LeftLag">Seconds by which the left joint of a pair lags behind the right one, in a clip that loops.</param>
/// <param name="Source">The element that defines the track. Null for a track of a used clip, whose joint a figure need not have.</param>
sealed record JointTrack(string Path, string Joint, TrackKind Kind, Timeline Keys, Node Source, float LeftLag = 0)
{
    public const string Left = ".L", Right = ".R";

    /// <summary>The indexes of the figure's joints that this track moves.</summary>
    public IEnumerable<int> JointsOf(FigureData data) =>
        new[] { Joint, Joint + Right, Joint + Left }.Select(data.IndexOf).Where(index => index >= 0);

    /// <summary>Values are written for the right side; multiplied by these factors they give the same movement on the left.</summary>
    public Vector3 Mirror => Kind switch
    {
        TrackKind.Turn => new Vector3(1, -1, -1),
        TrackKind.Move => new Vector3(-1, 1, 1),
        _ => Vector3.One,
    };
}
