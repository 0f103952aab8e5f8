using System.Text;
using MobrixCommon.Util;

namespace Fuzz;

/// <summary>Hex texts, wrapped files and pictures, and numbers in texts: none of them may fail.</summary>
sealed class SmallTextTarget : Target
{
    public override string Name => "hex, pictures and numbers";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        "HEXMODE|41424300FF"u8.ToArray(), "0x7FFFFFFF,-12,3.5e3,,1|2"u8.ToArray(),
        [.. "vtrx"u8, 0xD0, 7, 0, 0, 0, 0, 0, 0, 0x89 ^ 0xA7, .. "PNG\r\n\u001a\n"u8, 0, 0, 0, 13, .. "IHDR"u8, 0, 0, 0, 8, 0, 0, 0, 4, 8,
            6, 0, 0, 0],
        [0xFF, 0xD8, 0xFF, 0xE0, 0, 4, 1, 2, 0xFF, 0xC0, 0, 17, 8, 0, 4, 0, 8, 3, 1, 0x22, 0, 2, 0x11, 1],
    ];

    public override int RoomPerByte => 256;

    public override void Read(byte[] input)
    {
        var text = Encoding.UTF8.GetString(input);
        var hex = HexUtil.Bytes2HexString(input);
        if (!HexUtil.HexString2Bytes(hex).AsSpan().SequenceEqual(input) || HexUtil.ConvertHexToString(hex) != text)
            throw new InvalidDataException("hex does not come back");
        HexUtil.HexString2Bytes(text);
        HexUtil.ConvertHexToString(text);
        FileTools.CheckHexBytes(input);
        Platform.Pictures.Read(KxEncImageLoader.GetImageData(input));
        if (Tools.splitStrToIntArr(text, 4).Length != 4 || Tools.splitStrToFloatArr(text, 4).Any(number => !float.IsFinite(number)))
            throw new InvalidDataException("no four numbers");
    }
}
