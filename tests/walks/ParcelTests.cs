/*
 * Plays two walks in turn, each in a new process of the module program. The second builds on what
 * the first has fetched, so their order matters.
 */
namespace Walks;

public class ParcelTests
{
    [Fact]
    public void PacksThatOneStartFetchedAreThereForTheNext()
    {
        Play("showcase/parcel --scene parcel --size 720x1280");
        Play("showcase/parcel-again --scene parcel");

        static void Play(string run)
        {
            var problem = WalkRun.Play(run);
            Assert.True(problem == "", problem);
        }
    }
}
