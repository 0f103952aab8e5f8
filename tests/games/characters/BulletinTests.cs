/*
 * Lets the bulletin panel play its built-in test banners from a temporary picture folder and
 * follows one banner in, through a change of screen width, and out again. Cache path and screen
 * size are static state, so the test sets both back at its end.
 */
using System.Buffers.Binary;
using MobrixCommon.Util;
using static Tests.BareTemplates;
using static Tests.Frames;

namespace Characters.Tests;

public sealed class BulletinTests : BareGame<WQ_PlayerNode, WQ_TableItem, WQ_GlobalParams>
{
    protected override void Hear(string message, object content) { }

    /// <summary>The test panel's list begins with games 18 and 70. Here only the second one has a picture.</summary>
    [Fact]
    public void TheDevelopersTestShowsTheBannersOfOneGameAfterAnother()
    {
        var folder = Directory.CreateTempSubdirectory("bulletins-");
        var before = Tools.GetCacheResPath();
        Tools.SetCacheResPath(folder.FullName);
        var pictures = folder.CreateSubdirectory("slotBull_V101.bundle");
        File.WriteAllBytes($"{pictures}/Slot_grand_70.png", PictureHead(300, 90));
        var panel = new SceneObject("Bulletin").Add<WQ_BullPanel>();
        Fill(panel);
        panel.InitPanel();

        panel.PlayNextTest();
        // Game 18 has no picture in the folder, so its turn must leave the theme image hidden.
        Assert.False(panel.m_imgTheme.Object.Active);
        panel.PlayNextTest();
        Assert.Equal((true, new(300, 90)), (panel.m_imgTheme.Object.Active, panel.m_imgTheme.Object.Size));
        var outside = panel.m_rectTranBullNode.AnchoredPosition.X;
        Play(1);
        Assert.Equal(305, panel.m_rectTranBullNode.AnchoredPosition.X - outside, 0.5f);
        var inside = panel.m_rectTranBullNode.AnchoredPosition.X;
        Screen.SetSize(1440, 720);
        Play(0.1f);
        // The screen grows by 160, from 1280 to 1440, and the resting banner must move left by
        // half of that.
        Assert.Equal(inside - 80, panel.m_rectTranBullNode.AnchoredPosition.X, 0.5f);
        Screen.SetSize(1280, 720);
        Play(3);
        Assert.False(panel.Object.Active);

        Tools.SetCacheResPath(before);
        folder.Delete(true);
    }

    /// <summary>The beginning of a PNG file, up to the picture's size.</summary>
    static byte[] PictureHead(int width, int height)
    {
        // Signature, length and chunk name fill 16 bytes, so width and height follow at 16 and 20,
        // big-endian as PNG demands. The 17 further bytes are the 13 of the header's data and 4
        // for its checksum, which stays zero.
        byte[] head = [0x89, .. "PNG\r\n"u8, 0x1A, (byte)'\n', 0, 0, 0, 13, .. "IHDR"u8, .. new byte[17]];
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(20), height);
        return head;
    }
}
