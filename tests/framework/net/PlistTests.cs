/*
 * Checks how PlistFileReader turns a sprite sheet's property list into frames and metadata. Sheet
 * wraps frame entries in a complete document and Coin is one valid entry, so a test varies only
 * the part it is about. The first test parses a string directly; the second loads files one after
 * another through the same reader, because what matters there is which result the reader still
 * holds after a failure.
 */
using System.Drawing;
using System.Numerics;
using MobrixCommon.Util;

namespace Framework.Tests.Net;

public class PlistTests
{
    /// <summary>
    /// Braces mark insertions in this text, so the literal size {512,256} has to be inserted as a
    /// string of its own.
    /// </summary>
    static string Sheet(string frame, string more = "") => $"""
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//nobody//DTD PLIST 1.0//EN" "http://127.0.0.1:1/never-fetched.dtd">
        <plist version="1.0"><dict>
          <key>frames</key><dict>{frame}</dict>
          <key>metadata</key><dict>
            <key>format</key><integer>2</integer>
            <key>realTextureFileName</key><string>coins.png</string>
            <key>size</key><string>{"{512,256}"}</string>
            <key>smartupdate</key><string>$x$</string>
            <key>textureFileName</key><string>coins</string>
          </dict>{more}
        </dict></plist>
        """;

    /// <summary>
    /// The width 30.5 shows that fractions survive, and sourceColorRect has spaces after its commas
    /// where frame has none; both spellings must be read.
    /// </summary>
    const string Coin = """
        <key>coin_1.png</key><dict>
          <key>rotated</key><true/>
          <key>frame</key><string>{{2,4},{30.5,40}}</string>
          <key>offset</key><string>{-1,2}</string>
          <key>sourceColorRect</key><string>{{0, 1}, {30, 40}}</string>
          <key>sourceSize</key><string>{32,42}</string>
        </dict>
        """;

    [Fact]
    public void ReadsFramesInAnyKeyOrderAndTheSheetsOwnData()
    {
        // The second frame has another format. Of that, the values before the unknown key are used.
        var reader = new PlistFileReader();
        var sheet =
            reader.PlistXmlParser(Sheet(Coin
            + "<key>b</key><dict><key>offset</key><string>{5,6}</string><key>spriteOffset</key><string/>"
            + "<key>sourceSize</key><string>{1,1}</string></dict>"));

        Assert.Equal(2, sheet.frames.Count);
        var coin = sheet.frames[0];
        Assert.Equal(("coin_1.png", true), (coin.name, coin.rotated));
        Assert.Equal(new RectangleF(2, 4, 30.5f, 40), coin.frame);
        Assert.Equal(new RectangleF(0, 1, 30, 40), coin.sourceColorRect);
        Assert.Equal((new Vector2(-1, 2), new Vector2(32, 42)), (coin.offset, coin.sourceSize));
        // Frame b has its offset before the unknown spriteOffset and its sourceSize after it, so
        // the offset is 5,6 while the size stays zero. The missing rotated key reads as false.
        Assert.Equal((new Vector2(5, 6), Vector2.Zero, false),
            (sheet.frames[1].offset, sheet.frames[1].sourceSize, sheet.frames[1].rotated));
        Assert.Equal((2, "coins.png", new Vector2(512, 256), "$x$", "coins"),
            (sheet.metadata.format, sheet.metadata.realTextureFileName, sheet.metadata.size,
                sheet.metadata.smartupdate, sheet.metadata.textureFileName));
    }

    [Fact]
    public void AFileThatDoesNotParseLeavesTheLastResult()
    {
        using var folder = new TempFolder();
        var reader = new PlistFileReader();
        reader.Load(folder.Write("a.plist", Sheet(Coin)));
        // Three ways to fail: a rectangle with three numbers instead of four, a flag that is
        // neither true nor false, and XML whose tag is never closed.
        foreach (var broken in new[] { Coin.Replace("30.5,40", "30.5"), Coin.Replace("<true/>", "<yes/>"), "<key>" })
            Assert.ThrowsAny<Exception>(() => reader.Load(folder.Write("b.plist", Sheet(broken))));
        // This is well-formed XML, but its root is no plist, which is reported as a
        // FormatException.
        Assert.Throws<FormatException>(() => reader.Load(folder.Write("c.plist", "<html><dict/></html>")));
        Assert.Single(reader.spriteFrame.frames);
        // An empty dictionary does parse, so it replaces the kept result with a sheet without
        // frames.
        reader.Load(folder.Write("d.plist", "<plist><dict/></plist>"));
        Assert.Empty(reader.spriteFrame.frames);
    }
}
