namespace GameLogic.Corvessa.Scripts;

/// <summary>The two ends of a lane.</summary>
public record struct VZ_TrackDef(Vector3 vecCreate, Vector3 vecTarget);

/// <summary>The level lanes in which fish swim to and fro, numbered from the top, and the shark's place below them.</summary>
public static class VZ_FishTrack
{
    public const int Lanes = 100;
    public const int SharkLane = 101;

    const float TopY = -6.1f;
    const float StepY = -0.69f;
    const float HalfWidth = 3;

    static readonly Dictionary<int, VZ_TrackDef> m_dicTrack = [];

    public static void LoadAllTrackData()
    {
        if (m_dicTrack.Count > 0)
            return;
        for (var lane = 1; lane <= Lanes; lane++)
        {
            var x = lane % 2 == 1 ? HalfWidth : -HalfWidth;
            var y = TopY + (lane - 1) * StepY;
            m_dicTrack[lane] = new VZ_TrackDef(new Vector3(x, y, 0), new Vector3(-x, y, 0));
        }
        m_dicTrack[SharkLane] = new VZ_TrackDef(new Vector3(0, -91, 0), new Vector3(0, -86, 0));
    }

    public static VZ_TrackDef GetTrack(int iTrackID) => m_dicTrack[iTrackID];
}
