using Fuzz;

namespace Framework.Tests.Net;

/// <summary>A short run of what <c>dotnet run --project tests/fuzz</c> does at length.</summary>
public class FuzzTests
{
    public static TheoryData<string> Names => [.. Target.All.Select(target => target.Name)];

    [Theory, MemberData(nameof(Names))]
    public void ReadsAnythingThatArrives(string name) => Assert.Null(Runner.Run(Target.All.Single(target => target.Name == name), 20_000, seed: 1));
}
