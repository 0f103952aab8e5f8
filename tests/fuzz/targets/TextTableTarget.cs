using System.Text;
using MobrixBase.AssetLoad;
using ProjectBase.Common.Global;

namespace Fuzz;

/// <summary>Text tables and lists of lines.</summary>
sealed class TextTableTarget : Target
{
    public override string Name => "texts";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        "loading=Loading, please wait…\nfull=This room is full.\\nPlease choose another one.\r\n\nloading=again\n = \\\\n\n"u8.ToArray(),
        "\uFEFFtooMuchMoney={0} 金币超出了该房间的上限\nnone"u8.ToArray(),
    ];

    public override int RoomPerByte => 256;

    public override void Read(byte[] input)
    {
        AssetUtil.SetAsset(2, "fuzz", new TextAsset(input));
        var table = GlobeText.ReadDicText("fuzz", 2);
        var lines = GlobeText.ReadListText("fuzz", 2);
        if ((table == null) != (lines == null))
            throw new InvalidDataException("only one of the two readers finds the file");
        if (table == null)
            return;
        if (table.Keys.Any(key => key.AsSpan().IndexOfAny('=', '\n') >= 0) || lines.Count != 2 + input.Count(b => b == '\n'))
            throw new InvalidDataException("lines are counted wrongly");
    }
}
