namespace Characters;

/// <summary>How the packs behind the loading panel share its bar. The characters' packs divide the last fifth among them.</summary>
static class LoadingShares
{
    const int Stages = 6, DownloadStages = 2;
    const float CharactersStart = 0.8f, CharacterDownloadPart = 0.4f;

    /// <summary>The parts of a download that its first and its second stage take.</summary>
    const float CheckPart = 0.3f, FetchPart = 0.7f;

    /// <summary>Where each usual pack begins, what its download takes (0: no share of its own), and what the other stages take.</summary>
    static readonly (float Start, float Download, float Opening)[] usualPacks =
        [(0, 0, 0.01f), (0.01f, 0.28f, 0.1f), (0.39f, 0, 0.01f), (0.4f, 0.2f, 0.2f)];

    public static void Show(Slot_Base_LoadingPanel panel, int pack, int packs, int stage, float part)
    {
        var (start, download, opening) = ShareOf(pack, packs);
        if (download == 0)
            panel.SetProcess(start + opening * (stage + part) / Stages);
        else if (stage < DownloadStages)
            panel.SetSelfGameDataProcess(part, start, download, CheckPart, FetchPart);
        else
            panel.SetProcess(start + download + opening * (stage - 1 + part) / (Stages - 1));
    }

    static (float Start, float Download, float Opening) ShareOf(int pack, int packs)
    {
        if (pack < usualPacks.Length)
            return usualPacks[pack];
        var slice = (1 - CharactersStart) / (packs - usualPacks.Length);
        return (CharactersStart + slice * (pack - usualPacks.Length), slice * CharacterDownloadPart, slice * (1 - CharacterDownloadPart));
    }
}
