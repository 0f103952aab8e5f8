namespace Walks;

public class ParcelTests
{
    [Fact]
    public void PacksThatOneStartFetchedAreThereForTheNext()
    {
        Assert.Equal("", WalkRun.Play("showcase/parcel --scene parcel --size 720x1280"));
        Assert.Equal("", WalkRun.Play("showcase/parcel-again --scene parcel"));
    }
}
