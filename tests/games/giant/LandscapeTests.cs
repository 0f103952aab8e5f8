/*
 * Checks the moving landscape behind the giant and the camera picture that shows it. The first two
 * tests drive one KD_Environment, set up with three island pieces and two mountains, through
 * uneven frames and through pauses. The last one builds its own panel and compares the picture
 * before and after the screen grows taller.
 */
namespace Giant.Tests;

public sealed class LandscapeTests : IDisposable
{
    readonly KD_Environment land = new SceneObject("Land").Add<KD_Environment>();

    public LandscapeTests()
    {
        land.m_mfCloud = new SceneObject("Cloud").Add<RawImage>();
        land.m_mfCloud.Material = new Material();
        land.m_objIsLand = [At(0), At(-19.47f), At(-58.94f)];
        land.m_objMoutain = [At(0), At(-436)];
        (land.m_fIsLandSpeed, land.m_fMoutainSpeed, land.m_bIslandMove) = (7, 30, true);
    }

    public void Dispose() => Loop.End();

    [Fact]
    public void ThePiecesOfAStripKeepTheirDistanceThroughUnevenFrames()
    {
        var chance = new Random(1);
        for (var frame = 0; frame < 10_000; frame++)
            Loop.Step(chance.Next(10, 100) / 1000f);

        Assert.False(land.m_objIsLand[0].Active);
        // The two pieces start at -19.47 and -58.94, which is 39.47 apart.
        Assert.Equal(39.47f, Math.Abs(land.m_objIsLand[1].Position.X - land.m_objIsLand[2].Position.X), 0.05f);
        // The tolerance is needed because a mountain is placed behind another one that may not have moved in that frame yet.
        Assert.Equal(436, Math.Abs(land.m_objMoutain[0].Position.X - land.m_objMoutain[1].Position.X), 3f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APauseEndsInWhatWasBeforeAndLetsTheCloudsDrift(bool wasMoving)
    {
        land.SetIslandMove(wasMoving);
        land.PauseAnim(true);
        // Pausing twice must not take the paused state for the one to return to. Otherwise a
        // moving island would stand still after the pause.
        land.PauseAnim(true);
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Equal(0, land.m_objIsLand[0].Position.X);
        Assert.True(land.m_mfCloud.Material.Offset.X > 0);
        land.PauseAnim(false);
        Assert.Equal(wasMoving, land.m_bIslandMove);
    }

    [Fact]
    public void ATallScreenShowsMoreSkyAndLeavesTheRestInItsPlace()
    {
        var panel = new SceneObject("Panel", new SceneObject("Canvas").Add<Canvas>().Object) { Size = new(720, 1280) };
        var picture = new SceneObject("Picture", panel) { AnchorMin = new(0, 0), AnchorMax = new(1, 0), Pivot = new(0.5f, 0) };
        (picture.AnchoredPosition, picture.SizeDelta) = (new(0, 700), new(0, 760));
        var camera = At(0).Add<Camera>();
        camera.Fov = 30;
        var stage = panel.Add<KD_ModelPanel>();
        stage.m_imgCamCloth = picture.Add<RawImage>();
        stage.InitPanel(camera);
        var usual = HeightOfAPalm();

        panel.Size = new(720, 2000);
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        // The lower edge stays 700 above the bottom, so a panel of 2,000 leaves 2,000 - 700 =
        // 1,300.
        Assert.Equal(1300, picture.Size.Y);
        Assert.Equal(usual, HeightOfAPalm(), 0.5f);

        // The point's height on the camera's target is converted to panel units, so an equal
        // result means that the scenery has kept its size and place.
        float HeightOfAPalm() => camera.ToScreen(new(1, 3, 20)).Y / camera.Target.Height * picture.Size.Y;
    }

    static SceneObject At(float x) => new("Piece") { Position = new(x, 0, 0) };
}
