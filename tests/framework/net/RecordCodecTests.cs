/*
 * Checks XConvert, which turns records into bytes and back in the layout of a C structure:
 * little-endian, each field aligned to its own size, texts and arrays of fixed length.
 * EveryKindHex is the reference layout of Sample, and most offsets the tests expect can be counted
 * off in it. The tests go from whole records to unusual texts, missing and refused fields,
 * truncated input, and records read in sequence through a shared offset.
 */
using System.Text;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

public class RecordCodecTests
{
    /// <summary>As a C compiler lays out the same fields on a little-endian machine.</summary>
    const string EveryKindHex =
        "FF 00 3412" + // s8, padding, u16
        "05 00 0100 0200 0300" + // u8, padding, halves
        "0000C03F" + // real
        "6162E282AC 000000" + // text, padding up to 24
        "0807060504030201" + // s64
        "0100 0200 03 00" + // corner and its end padding
        "0400 0500 06 00" + "0700 0800 09 00" + // corners
        "000000000000 FFFFFFFFFFFFFFFF" + // padding, big
        "07 00000000000000"; // last, end padding

    /// <summary>
    /// The text fills its five bytes exactly, since the euro sign takes three in UTF-8. The numbers
    /// differ from one another, so a swapped or shifted field shows in the bytes.
    /// </summary>
    static EveryKind Sample() => new()
    {
        s8 = -1, u16 = 0x1234, u8 = 5, halves = [1, 2, 3], real = 1.5f, text = "ab€", s64 = 0x0102030405060708,
        corner = new() { x = 1, y = 2, z = 3 }, corners = [new() { x = 4, y = 5, z = 6 }, new() { x = 7, y = 8, z = 9 }],
        big = [ulong.MaxValue], last = 7,
    };

    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    [Fact]
    public void LiesInMemoryLikeACStructure()
    {
        Assert.Equal(Bytes(EveryKindHex), XConvert.ToByte(Sample()));
        // The 64-bit fields set the alignment of the whole record, which is why seven bytes of
        // padding follow last.
        Assert.Equal(8, XConvert.GetAlignSize(typeof(EveryKind)));

        var read = XConvert.ToObject<EveryKind>(Bytes(EveryKindHex));
        Assert.Equivalent(Sample(), read);
        Assert.Equal(Bytes(EveryKindHex), XConvert.ToByte(read));
    }

    /// <summary>
    /// Null and empty both encode as zeros, and zeros leave the field's initial "kept" when read.
    /// The cut counts bytes, not characters: "abc€" needs six, so E2 82 remains of the euro sign
    /// and reads as one replacement character. A zero byte ends the text on reading, although the
    /// bytes behind it are still written.
    /// </summary>
    [Theory]
    [InlineData(null, "0000000000", "kept")]
    [InlineData("", "0000000000", "kept")]
    [InlineData("abcde", "6162636465", "abcde")]
    [InlineData("abcdefgh", "6162636465", "abcde")]
    [InlineData("abc€", "616263E282", "abc\uFFFD")]
    [InlineData("€€", "E282ACE282", "€\uFFFD")]
    [InlineData("ab\0cd", "6162006364", "ab")]
    public void TextsArePaddedOrCutToTheirSize(string text, string hex, string readBack)
    {
        var bytes = XConvert.ToByte(new EveryKind { text = text });

        // The text starts at byte 16: s8 at 0, u16 at 2, u8 at 4, three halves from 6, real at 12.
        Assert.Equal(hex, Convert.ToHexString(bytes, 16, 5));
        Assert.Equal(readBack, XConvert.ToObject<EveryKind>(bytes).text);
    }

    [Fact]
    public void WhatIsMissingEncodesAsANewRecord()
    {
        var bare = new EveryKind { halves = null, corner = null, corners = null, big = null };

        Assert.Equal(XConvert.ToByte(new EveryKind()), XConvert.ToByte(bare));
        // The encoder writes a missing nested record as a new one but does not put it into the
        // caller's object.
        Assert.Null(bare.corner);
        // A record without fields gives null, not an empty array.
        Assert.Null(XConvert.ToByte(new Empty()));
    }

    /// <summary>
    /// The length is where the refused field would begin: halves at 6, and corners at 38, behind
    /// corner at 32 to 37. In the last case the valid first element is dropped along with the
    /// missing second.
    /// </summary>
    public static TheoryData<EveryKind, int, string> Refused => new()
    {
        { new() { halves = new short[4] }, 6, "EveryKind::halves not match array length !" },
        { new() { corners = [new()] }, 38, "EveryKind::corners not match array length !" },
        { new() { corners = [new(), null] }, 38, "EveryKind::corners misses element 1" },
    };

    [Theory, MemberData(nameof(Refused))]
    public void ARefusedFieldTruncatesTheRecordAndFailsTheEncoding(EveryKind record, int length, string problem)
    {
        using var log = new LogLines();

        Assert.False(XConvert.TryToByte(record, out var bytes));
        Assert.Equal(length, bytes.Length);
        Assert.Contains(problem, log.Lines);
    }

    [Fact]
    public void ARefusedFieldInANestedRecordFailsTheEncoding()
    {
        var request = new Holder { inner = { numbers = [1] }, after = 7 };

        Assert.False(XConvert.TryToByte(request, out var bytes));
        // The refused numbers field leaves its 8 bytes zero and after is still written in its
        // place. A refusal inside a nested record thus fails the encoding without cutting the
        // outer record short.
        Assert.Equal(Bytes("0000000000000000 07000000"), bytes);
    }

    [Fact]
    public void ATruncatedRecordKeepsTheFieldsThatArrived()
    {
        var whole = Bytes(EveryKindHex);
        for (var length = 0; length < whole.Length; length++)
        {
            // The whole record has 72 bytes, and any shorter input counts as incomplete, even when
            // only end padding is missing.
            Assert.False(XConvert.TryToObject(whole.AsSpan(0, length), out EveryKind read));
            // A field needs its last byte to be read: u16 lies at 2 and 3, s64 at 24 to 31, and
            // the second corner's y at 46 and 47. Until then it keeps its initial value.
            Assert.Equal(length >= 4 ? 0x1234 : 9, read.u16);
            Assert.Equal(length >= 32 ? 0x0102030405060708 : 0, read.s64);
            // With 17 bytes one letter has arrived, with 21 the whole text. For 18 to 20 the
            // result is compared with itself, so those lengths are not checked.
            Assert.Equal(length switch { <= 16 => "kept", 17 => "a", >= 21 => "ab€", _ => read.text }, read.text);
            Assert.Equal(length >= 48 ? 8 : 0, read.corners[1].y);
        }
        // Surplus bytes behind a complete record are no error.
        Assert.True(XConvert.TryToObject<EveryKind>([.. whole, 1, 2, 3], out _));
    }

    [Fact]
    public void RecordsThatFollowOneAnotherAlignToTheirOwnStart()
    {
        // The second record starts at byte 4 although its number is 8 bytes wide; no padding goes
        // between records, so the offset after it is 4 + 8 = 12.
        byte[] bytes = [.. XConvert.ToByte(new Small { number = 1 }), .. XConvert.ToByte(new Large { number = 2 }),
            .. XConvert.ToByte(new Small { number = 3 })];
        var offset = 0;

        Assert.Equal(1, XConvert.ToObject<Small>(bytes, ref offset).number);
        Assert.Equal(2, XConvert.ToObject<Large>(bytes, ref offset).number);
        Assert.Equal(12, offset);
        Assert.Equal(3, XConvert.ToObject<Small>(bytes, ref offset).number);
        // At the end of the input a new record comes back and the offset stays where it is.
        Assert.Equal(0, XConvert.ToObject<Small>(bytes, ref offset).number);
        Assert.Equal(bytes.Length, offset);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(int.MaxValue, 2)]
    [InlineData(-1, 0)]
    public void AListHoldsNoMoreThanArrived(int promised, int there)
    {
        var offset = 4;
        // From offset 4 there is room for two records of 8 bytes and seven bytes over. The count
        // promised is only an upper limit, so a huge one must neither reserve memory for itself
        // nor read past the end, and a negative one gives an empty list.
        var list = XConvert.ToList<Large>(new byte[4 + 8 + 8 + 7], promised, ref offset);

        Assert.Equal(there, list.Count);
        Assert.Equal(4 + 8 * there, offset);
    }

    [Fact]
    public void TheHostsRecordHasItsPadding()
    {
        var bytes =
            XConvert.ToByte(new MobrixUserLoginDataDef
            {
                iSexType = 1,
                liMoney = 2,
                bIsEnterBlock = 3,
                iEnterBolckCenterServerID = 4,
                iDefLimitLibaoType = 5,
            });

        // Each value fits in one byte and the low byte comes first, so finding it at an offset
        // shows that the field starts there.
        Assert.Equal([1, 2, 3, 4, 5], new[] { 336, 344, 432, 436, 796 }.Select(at => bytes[at]));
    }
}
