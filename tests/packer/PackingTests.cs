/*
 * Packs small content folders and checks what lands under "out": bundles and their lists in
 * "server", shipped files in "program", plain files in "host". Some tests load the result through
 * the engine, others compare files. The tests about repeated work rely on Pack's answer, which is
 * true when it had something to do, and on the write times that Times collects.
 */
using System.IO.Compression;
using System.Numerics;
using System.Security.Cryptography;
using Engine;

namespace Packer.Tests;

public class PackingTests : PackerTest
{
    [Fact]
    public void ATemplateComesOutAsItWasWritten()
    {
        // The braces give the template a parameter with a default: without an icon the picture
        // would be "plate", but the Use below passes "dot".
        Write("kit/money.xml", """<Image sprite="plate" size="200x60"><Image name="Icon" sprite="{icon=plate}" at="-70,0" /></Image>""");
        Write("candy/Panel.xml", """
            <Object>
              <Use template="money" name="Gold" icon="dot" at="5,6"><Object name="More" /></Use>
              <Image name="Head" class="title" size="50x20" />
              <Repeat count="4" columns="2" step="100,-50" center="true"><Object name="Cell{n}" at="1,0" /></Repeat>
            </Object>
            """);
        Pack();
        var bundle = Open("candy/Panel");
        Assert.Equal(["Panel"], bundle.AssetNames);
        var panel = (SceneObject)bundle.Load("Panel");
        Assert.Empty(Logged);

        var gold = panel.Child("Gold");
        // The place comes from the Use, the size from the template's root.
        Assert.Equal((new Vector2(5, 6), new Vector2(200, 60)), (gold.AnchoredPosition, gold.Size));
        var icon = gold.Child("Icon").Get<Image>();
        // Icon has no size of its own, so it takes that of its picture, 10 by 10.
        Assert.Equal(("dot", new Vector2(10)), (icon.Sprite.Name, icon.Object.Size));
        Assert.NotNull(gold.Child("More"));
        var head = panel.Child("Head").Get<Image>();
        // The class brings the colour, through the palette's gold, and a size of 300x100 from
        // "big"; the size written on the element itself wins.
        Assert.Equal(("#FFCC33FF", new Vector2(50, 20)), (head.Color.ToString(), head.Object.Size));
        // Two columns 100 apart, centred, lie at -50 and 50, and two rows at 25 and -25. The
        // cell's own place adds 1 across, hence -49 and 51.
        Assert.Equal([new(-49, 25), new(51, 25), new(-49, -25), new(51, -25)],
            Enumerable.Range(1, 4).Select(n => panel.Child($"Cell{n}").AnchoredPosition));
    }

    [Fact]
    public void APackLiesOnTheServerAsGamesLookForIt()
    {
        Write("candy/group.xml",
            """<group config="Candy_Bundles" folder="game/candy"><pack tag="candy_base" /><pack tag="candy" /></group>""");
        Write("candy/candy_base/Loading.xml", "<Image sprite='plate' />");
        Write("candy/candy/candy_text_1.txt", "Hello");
        // The bundle of another group may have this pack's tag in its name.
        Write("film/group.xml", """<group><pack tag="film" bundle="candy_base/film.asset" /></group>""");
        Write("film/film/Film.xml", "<Object />");
        Write("scenes/Start.xml", "<scene><Object /></scene>");
        Pack();

        var server = Path.Combine(Out, "server");
        // Scenes ship with the program, so they must leave nothing on the server.
        Assert.False(Directory.Exists(Path.Combine(server, "scenes")));
        // Each line of the list holds a bundle's path below the server folder, a space and the MD5
        // of its file in lower-case hex. The picture used from the kit gets a bundle of its own
        // under this pack's tag, and film's bundle must not slip in.
        var listed = File.ReadAllLines(Path.Combine(server, "game/candy/candy_base.dat")).Select(line => line.Split(' ')).ToArray();
        Assert.Equal(["_kit/candy_base/plain", "candy_base/Loading"], listed.Select(l => l[0]));
        Assert.All(listed, l => Assert.Equal(Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(Path.Combine(server, l[0])))), l[1]));
        using var zip = ZipFile.OpenRead(Path.Combine(server, "game/candy/candy_base.zip"));
        Assert.Equal(["_kit/candy_base/plain", "candy_base/Loading", "AssetBundles"],
            zip.Entries.Select(e => e.FullName).Where(n => !n.EndsWith(".manifest")));
        // The group's config attribute names this file, and loose texts of a pack share the bundle
        // "_texts".
        Assert.Contains("tag=\"candy\" name=\"candy/_texts\"", File.ReadAllText(Path.Combine(Out, "program/Candy_Bundles.txt")));
        Assert.Equal("Hello", ((TextAsset)Open("candy/_texts").Load("candy_text_1")).Text);
    }

    [Fact]
    public void OnlyWhatChangedIsWrittenAgain()
    {
        Write("candy/A.xml", "<Image sprite='plate' />");
        Write("candy/B.xml", "<Object />");
        Assert.True(Pack());
        Assert.False(Pack());

        var before = Times();
        Write("candy/B.xml", "<Object size='1x1' />");
        Assert.True(Pack());
        // The indexer throws for a file that was not there before, so an unexpected new file fails
        // the test too.
        var changed = Times().Where(file => before[file.Key] != file.Value).Select(file => file.Key);
        // Only B's bundle and the files that sum up the whole pack may change; A keeps its time.
        // In ordinal order capitals come first, and "." sorts before "/".
        Assert.Equal(["AssetBundles", "AssetBundles.manifest", "candy.dat", "candy.zip", "candy/B", "candy/B.manifest"],
            changed.Order(StringComparer.Ordinal));

        File.Delete(Path.Combine(Folder, "content/candy/A.xml"));
        Pack();
        // A bundle whose source is gone must leave the server as well.
        Assert.DoesNotContain("candy/A", Times().Keys);
    }

    /// <summary>
    /// The second Pack meets a file where it now needs a folder of the same name, so the old output
    /// has to go before the new one is written.
    /// </summary>
    [Fact]
    public void AFileMayBecomeAFolderAndHiddenFilesAreNobodysContent()
    {
        Write("packaged/logo.xml", "<Object />");
        Write("host/thing", "a file");
        Pack();
        File.Delete(Path.Combine(Folder, "content/packaged/logo.xml"));
        File.Delete(Path.Combine(Folder, "content/host/thing"));
        Write("packaged/logo/big.xml", "<Object />");
        Write("host/thing/part", "in a folder");
        Pack();
        Assert.Equal("in a folder", File.ReadAllText(Path.Combine(Out, "host/thing/part")));

        // Names that begin with a dot or end with a tilde are passed over, and so is a folder with
        // such a name: its broken XML would otherwise stop the packing. Pack answers false since
        // nothing else has changed.
        Write("host/.leftover", "");
        Write("candy/.DS_Store", "");
        Write("candy/more/.DS_Store", "");
        Write("host/thing/part~", "");
        Write(".editor/state.xml", "<");
        Assert.False(Pack());
    }

    [Fact]
    public void PackersThatStartTogetherTakeTurns()
    {
        for (var i = 0; i < 20; i++)
            Write($"candy/{i}.xml", "<Object />");
        // Each packer writes only its own slot, so the array needs no lock.
        var worked = new bool[4];
        Parallel.For(0, worked.Length, i => worked[i] = Pack());
        // One packer does the work; the others must wait for it and then find nothing left to do.
        Assert.Single(worked, true);
        // Each of the 20 bundles has a manifest; the one subtracted belongs to AssetBundles.
        Assert.Equal(20, Times().Keys.Count(name => name.EndsWith(".manifest", StringComparison.Ordinal)) - 1);
    }

    [Fact]
    public void ScenesAndPackagedThingsShipWithAllThatTheyNeed()
    {
        Write("scenes/Start.xml", "<scene><Image name='Root' sprite='plate' /></scene>");
        Write("packaged/Prefabs/Splash.xml", "<Image sprite='dot' />");
        Write("packaged/logo/list.xml", "<pictures><Box name='emblem' size='30,20' /></pictures>");
        Write("packaged/agent.txt", "[agent]");
        Pack();
        var program = Path.Combine(Out, "program");
        Assert.Equal("[agent]", File.ReadAllText(Path.Combine(program, "agent.txt")));
        Assert.Equal(30, new PictureHeads().Read(File.ReadAllBytes(Path.Combine(program, "logo/emblem.png"))).Width);

        // Nothing here belongs to a downloaded pack, so there is no server folder, and kit
        // pictures must come from the program's own bundles.
        Assert.False(Directory.Exists(Path.Combine(Out, "server")));
        Assert.True(Packaged.Open(Path.Combine(program, "bundles")));
        Assert.True(Scenes.Exists("Start"));
        // The second visit starts after CloseAll, which shows that a scene opens the bundles it
        // needs again.
        for (var visit = 0; visit < 2; visit++)
        {
            Scenes.Load("Start");
            Loop.Step(0.1f);
            Assert.Equal("plate", SceneObject.Find("Root").Get<Image>().Sprite.Name);
            Bundles.CloseAll();
        }
        Assert.Equal("dot", ((SceneObject)Packaged.Load("Prefabs/Splash")).Get<Image>().Sprite.Name);
        Assert.Empty(Logged);
    }

    /// <summary>
    /// Gives the last write time of each file by its path below the server folder. A file written
    /// again with the same bytes still counts as changed.
    /// </summary>
    Dictionary<string, DateTime> Times()
    {
        var server = Path.Combine(Out, "server");
        return Directory.GetFiles(server, "*", SearchOption.AllDirectories)
            .ToDictionary(f => Path.GetRelativePath(server, f), File.GetLastWriteTimeUtc);
    }
}
