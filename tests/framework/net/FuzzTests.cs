using Fuzz;

namespace Framework.Tests.Net;

/// <summary>A short run of what <c>dotnet run --project tests/fuzz</c> does at length.</summary>
public class FuzzTests
{
    public static TheoryData<string> Names => [.. Target.All.Select(target => target.Name)];

    [Theory, MemberData(nameof(Names))]
    public void ReadsAnythingThatArrives(string name)
    {
        var target = Target.All.Single(target => target.Name == name);
        Assert.Null(Runner.Run(target, target.ShortRun, seed: 1));
    }
}
