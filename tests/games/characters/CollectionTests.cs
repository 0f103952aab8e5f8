/*
 * Tests the client's collection of characters: which ones the configuration makes known, which may
 * be equipped at entry, how downloads are recorded and when experience unlocks. The constructor
 * loads a small configuration and three server records, on which the tests build. The list of
 * downloads lives in the static Prefs, so Dispose deletes it after each case.
 */
using System.Numerics;
using MobrixCommon.Util;

namespace Characters.Tests;

public sealed class CollectionTests : IDisposable
{
    const string Downloaded = "WQ_DownLoadSuc_ModelId";

    readonly WQ_ModelData characters = new();

    public CollectionTests()
    {
        // Section numbers set the order, not the place in the text: [3] stands first but its
        // character 4 comes last. Section 25 lies beyond the twenty that are read, so character 9
        // stays unknown. The Pos1 of character 4 has only two parts and must yield the zero
        // vector.
        characters.m_modelConf.AnalyConfData("""
            [3]
            Id = 4
            Pos1 = 12,-40
            [0]
            Id = 1
            [1]
            Id = 5
            Info_2 = Line one\nLine two
            Pos1 = 12, -40,0
            [25]
            Id = 9
            """, language: 2);
        // Character 4 is the only one not owned and stands 50 points short of its threshold of
        // 1000.
        ModelInfoNotice[] records =
            [new() { iId = 1, iOwn = 1 }, new() { iId = 5, iOwn = 1 }, new() { iId = 4, iUnLockExp = 1000, iExp = 950 }];
        var offset = 0;
        characters.m_modelServer.InitData(records.Length, [.. records.SelectMany(record => XConvert.ToByte(record))], ref offset);
    }

    public void Dispose() => Prefs.Delete(Downloaded);

    [Fact]
    public void TheFirstTwentySectionsAreReadInTheirOrder()
    {
        var known = characters.m_modelConf;
        Assert.Equal([1, 5, 4], known.GetListModelId());
        Assert.Equal("Line\u00A0one\nLine\u00A0two", known.GetIntro(5));
        Assert.Equal((new Vector3(12, -40, 0), Vector3.Zero), (known.GetMainModelPos(5), known.GetMainModelPos(4)));
    }

    /// <summary>
    /// Character 1 is the fallback. In turn the rows give a character that is not downloaded, one
    /// found despite an unreadable entry in the list, one not owned and one not known.
    /// </summary>
    [Theory]
    [InlineData(5, "", 1)]
    [InlineData(5, "1,x,5", 5)]
    [InlineData(4, "4", 1)]
    [InlineData(9, "9", 1)]
    public void OnlyAKnownOwnedAndDownloadedCharacterIsEquippedAtEntry(int chosen, string downloaded, int equipped)
    {
        Prefs.SetText(Downloaded, downloaded);
        characters.InitEquipModelId(chosen);
        Assert.Equal(equipped, characters.m_iEquipId);
    }

    [Fact]
    public void APackThatIsFetchedAgainIsRecordedOnce()
    {
        foreach (var id in new[] { 3, 5, 3 })
            WQ_ModelRes.SaveDownLoadSucModelId(id);
        Assert.Equal("3,5", Prefs.GetText(Downloaded));
    }

    /// <summary>
    /// 999 is one short of the threshold and 1200 lies past it; a character without a record must
    /// not unlock at any of these values.
    /// </summary>
    [Theory]
    [InlineData(4, 999, false)]
    [InlineData(4, 1200, true)]
    [InlineData(9, 1200, false)]
    public void ExperienceUnlocksAtItsThreshold(int id, int experience, bool unlocks)
    {
        characters.SetExpProgress(id, experience);
        Assert.Equal((unlocks, unlocks), (characters.HasJustUnlocked, characters.m_modelServer.GetOwn(id)));
    }
}
