namespace Slot_Base;

/// <summary>Divides the bar of a game's loading panel among the four packs that load behind it.</summary>
public sealed record LoadingBar
{
    const int ZipStages = 3, LastStage = 5;

    /// <summary>The shares of the first and the second stage in the download of a game's pack.</summary>
    const float CheckShare = 0.3f, FetchShare = 0.7f;

    static readonly float[] startsWithoutZip = [0, 0.1f, 0.4f, 0.5f];

    /// <summary>The position on the bar where each pack begins when it is loaded as a zip. The last pack is the game's own.</summary>
    public float[] Starts { get; init; } = startsWithoutZip;

    // For the game's own zip: the share of its download, the start of stage 2, the share of each of the stages 2 to 4, and the start
    // of stage 5.
    public float DownloadShare { get; init; } = 0.2f;
    public float UnpackStart { get; init; } = 0.725f;
    public float UnpackStageShare { get; init; } = 0.025f;
    public float OpenStart { get; init; } = 0.8f;

    /// <param name="pack">The index of the pack, 0 to 3; larger values change nothing.</param>
    public void Show(Slot_Base_LoadingPanel panel, int pack, bool hasZip, int stage, float part)
    {
        var starts = hasZip ? Starts : startsWithoutZip;
        var gamePack = starts.Length - 1;
        if (pack < gamePack)
        {
            var firstStage = hasZip ? 0 : ZipStages;
            panel.SetProcess(float.Lerp(starts[pack], starts[pack + 1], (stage - firstStage + part) / (LastStage + 1 - firstStage)));
        }
        else if (pack == gamePack && hasZip)
            ShowGameZip(panel, stage, part);
        else if (pack == gamePack && stage >= ZipStages)
            panel.SetProcess(stage == LastStage ? float.Lerp(0.7f, 1, part) : starts[pack] + 0.1f * (stage - ZipStages + part));
    }

    void ShowGameZip(Slot_Base_LoadingPanel panel, int stage, float part)
    {
        if (stage < 2)
            panel.SetSelfGameDataProcess(part, Starts[^1], DownloadShare, CheckShare, FetchShare);
        else if (stage < LastStage)
            panel.SetProcess(UnpackStart + UnpackStageShare * (stage - 2 + part));
        else
            panel.SetProcess(float.Lerp(OpenStart, 1, part));
    }
}
