using System.Numerics;
using Xunit.Abstractions;

namespace Billiards.Tests;

public sealed class BreakOffTests(ITestOutputHelper output) : IDisposable
{
    const float BaulkLine = -1.022f;

    /// <summary>
    /// The number of break-offs by each player. For a long run: SHOTS=500 dotnet test tests/games/billiards --filter BreakOff.
    /// </summary>
    static readonly int breaks = Math.Min(500, int.Parse(Environment.GetEnvironmentVariable("SHOTS") ?? "12"));

    public void Dispose() => Loop.End();

    /// <summary>Shares of all break-offs, as they come off his cue. Every other one follows an opponent's that missed the pack.</summary>
    [Theory]
    [InlineData("beginner", 0.25, 0)]
    [InlineData("amateur", 0.2, 0)]
    [InlineData("expert", 0.2, 0.5)]
    [InlineData("champion", 0.1, 0.8)]
    public void APlayerBreaksOffThinlyFromTheDAndComesBackToBaulkIfHeCan(string player, double mostFouls, double leastInBaulk)
    {
        var skill = player switch
        {
            "beginner" => Skill.Beginner,
            "amateur" => Skill.Amateur,
            "expert" => Skill.Expert,
            _ => Skill.Champion,
        };
        var physics = PhysicsManager.Create(TableKind.Snooker);
        var rack = Rack.ById(physics.Table, Enumerable.Range(1, 16));
        var random = new Random(1);
        int fouls = 0, inBaulk = 0;
        for (var i = 0; i < breaks; i++)
        {
            physics.Arrange([.. rack]);
            var state = i % 2 == 0 ? SnookerState.Racked(breaker: 0) : SnookerState.Racked(breaker: 1).After(new ShotOutcome());
            var plan = new ShotPlanner(physics, state, skill, random).Plan();
            Assert.InRange(Vector2.Distance(plan.From, new Vector2(BaulkLine, -0.25f)), 0.1f, 0.2901f);

            Vector2?[] places = [plan.From, .. rack.Skip(1)];
            var after = state.After(physics.Try(places, skill.Strike(plan.Stroke, random)));
            fouls += after.Foul == Foul.None ? 0 : 1;
            inBaulk += physics.CueBall.Position.X < BaulkLine ? 1 : 0;
        }
        output.WriteLine($"{player}: {breaks} break-offs, {fouls} fouls, {inBaulk} back in baulk");
        Assert.True(fouls <= mostFouls * breaks, $"{fouls} fouls");
        Assert.True(inBaulk >= leastInBaulk * breaks, $"{inBaulk} came back to baulk");
    }
}
