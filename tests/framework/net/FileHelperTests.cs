/*
 * Checks the helpers that read files and undo their wrappings: hex text, the HEXMODE prefix and
 * scrambled pictures. Files are written to a temporary folder, part of which can pose as the
 * folder of packaged files. Several cases count log lines too, since a helper may return null or
 * the unchanged input and report the problem only there.
 */
using System.Text;
using MobrixCommon.Util;

namespace Framework.Tests.Net;

public class FileHelperTests
{
    [Fact]
    public void HexTexts()
    {
        Assert.Equal("00AB", HexUtil.Bytes2HexString([0, 0xAB]));
        Assert.Equal([0, 0xAB], HexUtil.HexString2Bytes("00ab"));
        // A last digit without a partner is dropped.
        Assert.Equal([0x0A], HexUtil.HexString2Bytes("0A1"));
        // A character that is no hex digit reads as the digit that held its place in the pair
        // before: after 12, "x4" gives 14 and "5x" gives 54.
        Assert.Equal([0x12, 0x14, 0x54], HexUtil.HexString2Bytes("12x45x"));
        Assert.Equal("名", HexUtil.ConvertHexToString(HexUtil.ConvertStringToHex("名")));
        Assert.Equal([0xEF], HexUtil.ConvertHexToString("ab"u8.ToArray()));
    }

    /// <summary>
    /// Three digits cannot form whole bytes, so that file comes back as stored, with one log line.
    /// Without the bar the word is ordinary content.
    /// </summary>
    [Theory]
    [InlineData("HEXMODE|4142", "AB", 0)]
    [InlineData("HEXMODE|", "", 0)]
    [InlineData("HEXMODE|414", "HEXMODE|414", 1)]
    [InlineData("HEXMODE", "HEXMODE", 0)]
    public void FilesStoredAsHexComeBackUnwrapped(string stored, string read, int errors)
    {
        using var folder = new TempFolder();
        using var log = new LogLines();
        Assert.Equal(read, Encoding.UTF8.GetString(FileTools.GetFileContentNoResource(folder.Write("a.txt", stored))));
        Assert.Equal(errors, log.Lines.Length);
    }

    [Fact]
    public void MissingFilesAreNullWhereTheProgramShipsThemAndAFailureElsewhere()
    {
        using var folder = new TempFolder();
        using var packaged = new Packaged(folder.Path + "packaged/");
        using var log = new LogLines();
        folder.Write("packaged/Configs/agent.txt", "a=1");
        folder.Write("empty", "");

        Assert.Equal("a=1"u8, FileTools.GetFileContent("Configs/agent"));
        // An empty file also gives null, but without a log line.
        Assert.Null(FileTools.GetFileContentNoResource(folder.Path + "empty"));
        Assert.Empty(log.Lines);
        Assert.Null(FileTools.GetFileContent("Configs/none"));
        Assert.Null(FileTools.GetFileContentNoResource(folder.Path + "packaged/none"));
        Assert.Equal("Configs/none---read fail", log.Lines[0]);
        Assert.Equal(2, log.Lines.Length);
        Assert.Throws<FileNotFoundException>(() => FileTools.GetFileContentNoResource(folder.Path + "none"));
    }

    [Fact]
    public void ScrambledPicturesAreUnwrapped()
    {
        var picture = new byte[1025];
        picture[0] = picture[1024] = 9;
        var wrapped = (byte[])[.. "vtrx"u8, 0xD0, 7, 0, 0, 1, 2, 3, 4, .. picture];
        // The head takes 12 bytes, so these are bytes 0 and 1024 of the picture. The others stay
        // as they are, which shows that the key touches just these two.
        wrapped[12] ^= KxEncImageLoader.Key;
        wrapped[12 + 1024] ^= KxEncImageLoader.Key;
        Assert.Equal(picture, KxEncImageLoader.GetImageData(wrapped));

        var newer = (byte[])[.. wrapped];
        newer[4]++;
        // A head without a picture, another value in byte 4, no head and no bytes at all: each
        // time the same array must come back, not a copy.
        foreach (var plain in new[] { wrapped[..12], newer, picture, [] })
            Assert.Same(plain, KxEncImageLoader.GetImageData(plain));
    }

    [Fact]
    public void ATruncatedPictureGivesNoSprite()
    {
        using var folder = new TempFolder();
        // Signature and IHDR are enough, since the size is read without any pixels. Width lies in
        // bytes 16 to 19 and height in 20 to 23, so a cut at 20 loses the height.
        var png = (byte[])[0x89, .. "PNG\r\n\u001a\n"u8, 0, 0, 0, 13, .. "IHDR"u8, 0, 0, 0, 8, 0, 0, 0, 4, 8, 6, 0, 0, 0];
        var sprite = ImageTools.GetSprite(folder.Write("a.png", png));
        Assert.Equal((8, 4, default), (sprite.Width, sprite.Height, sprite.Pivot));
        Assert.Null(ImageTools.GetSprite(folder.Write("b.png", png[..20])));
        Assert.Null(ImageTools.GetSprite(folder.Path + "none.png"));
    }
}
