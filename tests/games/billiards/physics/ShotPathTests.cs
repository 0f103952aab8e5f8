using System.Numerics;
using Fuzz;
using MobrixCommon.Util;

namespace Billiards.Tests;

public sealed class ShotPathTests : IDisposable
{
    const float Step = 5e-5f;

    public void Dispose() => Loop.End();

    [Theory]
    [InlineData(new[] { 0, 30, 0 }, new[] { 0, 1, 2 })]
    [InlineData(new[] { 0, 0, 0, 0, 0 }, new[] { 0, 4 })]
    [InlineData(new[] { 0, 0, 0, 30, 0, 0, 0 }, new[] { 0, 2, 3, 6 })]
    [InlineData(new[] { 0, 0, 0, 0, 0, 0, 0, 0, 0, 0 }, new[] { 0, 7, 9 })]
    public void ThinningKeepsEndsContactsAndOneSampleAnInterval(int[] states, int[] kept)
    {
        List<BallMoveInfo> path = [.. states.Select((state, i) => new BallMoveInfo(i * 0.005f, state, 0, default, default))];
        List<BallMoveInfo> thinned = [];
        PathThinning.Thin(path, thinned, PathThinning.UsualInterval);
        Assert.Equal(kept, thinned.Select(sample => path.IndexOf(sample)));
    }

    [Fact]
    public void TheBlockHasTheseBytes()
    {
        var quarterTurn = Angles.ToRotation(new Vector3(0, 0, 90.001f));
        List<BallMoveInfo> path =
        [
            new(0.005f, HitState.Cushion, 0x80, new Vector3(-0.5f, 0, 0), Quaternion.Identity),
            new(1, HitState.OfBall(16), 0xFF, new Vector3(0, 0, -1), quarterTurn),
        ];
        var expected = "00000000 02000000" + "0900 1E 80 F0D8 0000 0000 0000 0000 0000" + "CF07 11 0000 0000 E0B1 0000 0000 4C1D"
            + "01000000 00000000";
        Assert.Equal(expected.Replace(" ", ""), Convert.ToHexString(PathBlock.Write([path, []], Step)));
        Assert.Equal("0000D08A0000000000000000", Convert.ToHexString(XConvert.ToByte(EB_ObjectInfo.At(null, Step))));
    }

    [Theory]
    [InlineData(4000)]
    [InlineData(700)]
    public void AShotThatIsTooLargeIsThinnedAndStillEndsInTheSamePlaces(int limit)
    {
        var table = Broken();
        var whole = ShotPaths.Pack(table);
        var thin = ShotPaths.Pack(table, limit);
        Assert.True(thin.Body.Length <= limit && whole.Body.Length > limit);
        Assert.Equal(whole.Body[..(16 * EB_ObjectInfo.Size)], thin.Body[..(16 * EB_ObjectInfo.Size)]);
        Assert.True(ShotPaths.Load(table, thin.Pocketed, thin.Body));
    }

    /// <summary>A long run: SHOTS=50000.</summary>
    [Fact]
    public void MutatedShotsNeitherCrashNorTakeMuchMemory()
    {
        var count = 20 * long.Parse(Environment.GetEnvironmentVariable("SHOTS") ?? "150");
        Assert.Null(Runner.Run(new ShotTarget(Broken(), isPacked: true), count, seed: 1));
        Assert.Null(Runner.Run(new ShotTarget(Broken(), isPacked: false), count, seed: 1));
    }

    static PhysicsManager Broken()
    {
        var table = PhysicsManager.Create(TableKind.EightBall);
        table.Play(new Stroke(Vector2.Normalize(new Vector2(1, 0.002f)), Power: 1));
        return table;
    }

    /// <summary>Mutates the message, or the block before it is packed: a check sum would keep those faults from the reader.</summary>
    sealed class ShotTarget : Target
    {
        readonly PhysicsManager table;
        readonly byte[] poses;
        readonly bool isPacked;

        public ShotTarget(PhysicsManager table, bool isPacked)
        {
            this.table = table;
            this.isPacked = isPacked;
            var body = ShotPaths.Pack(table, largestBody: 4000).Body;
            poses = body[..(16 * EB_ObjectInfo.Size)];
            Samples = [isPacked ? body : CommonMethod.DecompressBytes(body[poses.Length..])];
        }

        public override string Name => "shots";
        public override IReadOnlyList<byte[]> Samples { get; }
        public override int Room => ShotPaths.LargestBlock + 64 * 1024;

        public override void Read(byte[] input)
        {
            ShotPaths.Load(table, uint.MaxValue, isPacked ? input : [.. poses, .. CommonMethod.CompressBytes(input)]);
            Assert.InRange(table.m_fMoveTime, 0, 32.768f);
        }
    }
}
