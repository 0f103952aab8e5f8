/*
 * Checks that one skeleton can replace another in mid-animation without a visible jump, both
 * during the entrance and in the loop that follows.
 */
using Slot_Base;

namespace Thunder.Tests;

public sealed class SeasonTests : BareThunder
{
    const string Eagle = """
        <skeleton name="eagle">
          <part name="body" />
          <animation name="fly in" length="3" />
          <animation name="rest" length="7" wrap="loop" />
        </skeleton>
        """;

    [Fact]
    public void TheSeasonalFigureGoesOnFromWhereTheUsualOneIs()
    {
        var (usual, seasonal) = (NewEagle(), NewEagle());
        usual.PlayThenLoop("fly in", "rest");
        // 120 frames are two seconds, so the entrance of three seconds is still playing. The
        // checks at 2, 2.5, 3 and 3.5 seconds then follow both figures over the change to the
        // loop.
        Run(120);
        Seasonal.TakeOver(usual, seasonal, "rest");
        foreach (var _ in Enumerable.Range(0, 4))
        {
            Assert.Equal((usual.Animation, usual.Current.Time), (seasonal.Animation, seasonal.Current.Time));
            Run(30);
        }
        Assert.Equal("rest", seasonal.Animation);

        var late = NewEagle();
        Seasonal.TakeOver(seasonal, late, "rest");
        Assert.Equal(seasonal.Current.Time, late.Current.Time);
    }

    static Skeleton NewEagle()
    {
        var eagle = new SceneObject("Eagle").Add<Skeleton>();
        eagle.Data = SkeletonData.Read(NodeXml.Parse(Eagle, "eagle.xml"), null);
        return eagle;
    }
}
