/*
 * Checks the framing of socket messages in both directions. Pack puts a head of four bytes before
 * a body; PushData collects received pieces and GetData hands out the finished bodies one by one.
 */
using MobrixCommon.Net.Defaultimpl;

namespace Framework.Tests.Net;

public class FrameTests
{
    [Fact]
    public void AFrameCarriesItsWholeLengthBigEndian()
    {
        var body = Enumerable.Range(1, 20).Select(i => (byte)i).ToArray();

        // The length includes the head: 20 + 4 = 24 = 0x18. The second byte is 1 for false and 0
        // for true.
        Assert.Equal([3, 1, 0, 0x18, .. body], new DataPackDefault().Pack(body, false));
        // 32763 + 4 is 0x7FFF, the largest length allowed; one byte more throws.
        Assert.Equal([3, 0, 0x7F, 0xFF], new DataPackDefault().Pack(new byte[32763], true)[..4]);
        Assert.Throws<ArgumentException>(() => new DataPackDefault().Pack(new byte[32764], false));
    }

    /// <summary>
    /// A push returns the number of bodies it completed, or -1 for a bad head, which is judged once
    /// its four bytes are there. Bodies completed before the bad head can still be fetched.
    /// </summary>
    [Theory]
    // What arrives, one piece after the other; what each push says; the bodies that come out.
    [InlineData("0301 0006 AABB 0300 0005 CC", "2", "AABB CC")]
    [InlineData("0301 | 0006 AABB", "0 1", "AABB")]
    [InlineData("03 | 01 | 0006 | AA | BB 0301 0004", "0 0 0 0 2", "AABB -")]
    [InlineData("0301 0006 AABB 0301 | 0005 CC 03", "1 2", "AABB CC")]
    [InlineData("0501 0006 AABB", "-1", "")]
    [InlineData("0301 0006 AABB 05010006", "-1", "AABB")]
    [InlineData("05 | 010006", "0 -1", "")]
    [InlineData("0301 0003 AA", "-1", "")]
    [InlineData("0301 8004 AA", "-1", "")]
    [InlineData("03 | 01 FFFF AA", "0 -1", "")]
    public void PiecesBecomeBodies(string pieces, string results, string bodies)
    {
        var pack = new DataPackDefault();
        var said = new List<int>();
        foreach (var piece in pieces.Split('|'))
        {
            var bytes = Convert.FromHexString(piece.Replace(" ", ""));
            // The buffer is larger than what arrived, as a receive buffer is.
            said.Add(pack.PushData([.. bytes, 0xEE, 0xEE], bytes.Length));
        }
        var found = new List<string>();
        while (pack.GetData() is { } body)
            found.Add(body.Length == 0 ? "-" : Convert.ToHexString(body));

        // An empty body is written as "-", since it would be invisible in the joined text.
        Assert.Equal(results, string.Join(' ', said));
        Assert.Equal(bodies, string.Join(' ', found));
    }
}
