/*
 * Ties the inherited opening-video manager to one pack, a static value that the load mode reads
 * too.
 */
namespace PelmaRosk;

public class YR_CGManager : OpeningVideoManager
{
    public static readonly OpeningVideoPack Video = new(Prefix: "YR", Pack: "pmqo", SkipZipTag: "pmqo_cg");

    public override OpeningVideoPack Pack => Video;

    protected override OpeningVideoLoadMode CreateMode() => new YR_AssetLoadXmlMode();
}

public class YR_AssetLoadXmlMode() : OpeningVideoLoadMode(YR_CGManager.Video);
