/*
 * Ties this game's opening video to the shared video code, with one pack for manager and load
 * mode.
 */
namespace Giant;

public class KD_CGManager : OpeningVideoManager
{
    public static readonly OpeningVideoPack Video = new(Prefix: "KD", Pack: "kelvadra", SkipZipTag: "kelv_adra_cg");

    public override OpeningVideoPack Pack => Video;

    protected override OpeningVideoLoadMode CreateMode() => new KD_AssetLoadXmlMode();
}

public class KD_AssetLoadXmlMode() : OpeningVideoLoadMode(KD_CGManager.Video);
