/*
 * Turns the awarded catch into a list of fish records, pads it with fillers and gives each record
 * a lane. Records pass through a queue: CreateFishGroup and JackpotComing fill it, and OnFrame
 * empties it through AddFishBase, which lists each created fish in m_lisFishs for the group
 * commands. The hook must be set before a school or a won shark is requested, because the needed
 * counts are written to it at once.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa.View.Contain;

/// <summary>A fish that waits to be created.</summary>
public sealed class VZ_FishGeneralInfo
{
    public int iTrackID;
    public int iFishType;
    public long iFishValue;
    public float fFishScale = 1;
    public int iOrderLayer;

    public void Rest()
    {
        iTrackID = iFishType = iOrderLayer = 0;
        iFishValue = 0;
        fFishScale = 1;
    }
}

/// <summary>
/// Fills the seabed with one bonus's school. The awarded fish are ordinary members; only the hook knows how many it needs.
/// </summary>
public sealed class VZ_FishContain : Script
{
    const int FillersOfEachKind = 5;
    const int SchoolWithSmallFish = 70;
    const int School = 80;
    const int LastSmallKind = 3;
    const int FirstDeepKind = 6;

    /// <summary>By kind, from 1.</summary>
    static readonly Type[] actors =
    [
        typeof(VZ_FishStrawberry), typeof(VZ_FishRainbow), typeof(VZ_FishSpotted), typeof(VZ_FishPuffer), typeof(VZ_FishScar),
        typeof(VZ_FishOctopus), typeof(VZ_FishSword), typeof(VZ_FishMonk), typeof(VZ_FishShark),
    ];

    readonly List<VZ_FishBase> m_lisFishs = [];
    readonly Queue<VZ_FishGeneralInfo> m_queFishGenerals = [];
    VZ_FishHook m_pFishHook;

    public void SetFishHook(VZ_FishHook hook) => m_pFishHook = hook;

    /// <summary>Queues the school; it is created in the first frame in which the seabed is shown.</summary>
    public void CreateFishGroup()
    {
        var school = new List<VZ_FishGeneralInfo>();
        foreach (var kind in FishCatch.Kinds)
        {
            // The hook's count goes up by one per award, so two awards of one kind make it 2 and
            // add two records.
            m_pFishHook.SetNeedFish(kind, 1);
            school.Add(Record(kind));
        }
        // Eight kinds times five gives 40 fillers: i from 0 to 4 yields kind 1, and i from 35 to
        // 39 yields kind 8.
        for (var i = 0; i < FillersOfEachKind * VZ_FishProfiles.GoldFish; i++)
            school.Add(Record(i / FillersOfEachKind + 1));
        // The counts are totals, not additions. With 3 awarded fish the list holds 43, so 27 small
        // ones and then 10 of kinds 1 to 8 follow.
        Fill(school, SchoolWithSmallFish, 1, LastSmallKind);
        Fill(school, School, 1, VZ_FishProfiles.GoldFish);
        school.Sort((a, b) => a.iOrderLayer.CompareTo(b.iOrderLayer));
        // Added after the sort, so in a school of 80 these take lanes 81 to 100, at heights from
        // -61.3 down to -74.41. A normal cast stops at -62, a deep one at -76.
        if (Player.iObtainBonusType > 0)
            Fill(school, VZ_FishTrack.Lanes, FirstDeepKind, VZ_FishProfiles.GoldFish);
        for (var i = 0; i < school.Count; i++)
        {
            school[i].iTrackID = i + 1;
            AddFishGeneral(school[i]);
        }
    }

    /// <summary>Brings the shark. With a jackpot to win all fish flee from it; else only those near the seabed.</summary>
    public void JackpotComing(long iJackpotValue)
    {
        var isWon = iJackpotValue > 0;
        foreach (var fish in m_lisFishs)
            if (isWon || fish.GetTrackID() > School)
                fish.OnFishRunAway();
        if (isWon)
            m_pFishHook.SetNeedFish(VZ_FishProfiles.Shark, 1);
        // Queued only after the loop above, so the new shark is not told to flee with the others.
        var shark = Record(VZ_FishProfiles.Shark);
        shark.iTrackID = VZ_FishTrack.SharkLane;
        shark.iFishValue = iJackpotValue;
        AddFishGeneral(shark);
    }

    public void FishPrey() => m_lisFishs.ForEach(fish => fish.SetFishStatus(VZ_FishStatus.FISH_PREY_STATUS));

    public void RemoveAllFish()
    {
        foreach (var fish in m_lisFishs)
        {
            fish.OnFishOutBoard();
            Tween.Stop(fish.Object);
            ReturnToPool(fish.Object);
        }
        m_lisFishs.Clear();
    }

    public void AddFishGeneral(VZ_FishGeneralInfo info) => m_queFishGenerals.Enqueue(info);

    /// <summary>The oldest waiting record, or null.</summary>
    public VZ_FishGeneralInfo GetFishGeneral() => m_queFishGenerals.TryDequeue(out var info) ? info : null;

    public void Create(VZ_FishGeneralInfo info) => AddFishBase(info);

    public void AddFishBase(VZ_FishGeneralInfo info)
    {
        var body = TakeFromPool($"Cha_Fish_0{info.iFishType}", Object);
        // Kind 1 sits at index 0; a kind outside the list gets the plain base script.
        var actor = actors.ElementAtOrDefault(info.iFishType - 1) ?? typeof(VZ_FishBase);
        // A body from the pool may still carry its script, so one is added only when it is
        // missing.
        if (body.Get(actor) is not VZ_FishBase fish)
            fish = (VZ_FishBase)body.Add(actor);
        fish.SetFishInfo(info);
        fish.SetFishHook(m_pFishHook);
        m_lisFishs.Add(fish);
    }

    protected override void OnFrame()
    {
        while (GetFishGeneral() is { } info)
            AddFishBase(info);
    }

    static void Fill(List<VZ_FishGeneralInfo> school, int count, int firstKind, int lastKind)
    {
        // The upper bound is exclusive, hence the plus one. A list that already has the count is
        // left alone.
        while (school.Count < count)
            school.Add(Record(Chance.Int(firstKind, lastKind + 1)));
    }

    static VZ_FishGeneralInfo Record(int kind) => new()
    {
        iFishType = kind,
        iFishValue = VZ_FishProfiles.GetFishGoldValue(kind),
        fFishScale = VZ_FishProfiles.GetFishScale(kind),
        iOrderLayer = VZ_FishProfiles.GetOrderLayer(kind),
    };
}
