using System.Buffers.Binary;

namespace Framework.Tests.UiKit;

/// <summary>Picture files as far as the engine reads them without a window.</summary>
static class Pictures
{
    public static byte[] Png(int width, int height)
    {
        var head = new byte[24];
        new byte[] { 0x89, 0x50, 0x4E, 0x47 }.CopyTo(head, 0);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(20), height);
        return head;
    }
}
