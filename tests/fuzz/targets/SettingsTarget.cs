using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Fuzz;

/// <summary>Settings files, read as the shops read theirs.</summary>
sealed class SettingsTarget : Target
{
    public override string Name => "settings";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        [
            .. "\uFEFF# goods\r\n[0]\r\ncharge_id = coins_0\r\n[ 1 ]\ncharge_id=coins_1\n"u8,
            .. "get_money=2000000\nsms_cz_id=11,,12\nshow_min_version=-1"u8,
        ],
        "[901]\ncharge_id=a\n[971]\ncharge_id=gift\nlibao_ui_type=2\nlibao_ok_btn_rect=1.5,-2,3e1,4\n[998]\nprice=a=b\n=\n[]\n"u8.ToArray(),
    ];

    // A list of gems always has its 100 places, and a line of two bytes can be an entry or a report.
    public override int Room => 64 * 1024;
    public override int RoomPerByte => 128;

    public override void Read(byte[] input)
    {
        ShopProfiles.ParseConfFile(input);
        ShopProfiles.ParseConfFileGem(input);
        var products = ShopProfiles.GetChargeInfo(0).Concat(ShopProfiles.GetChargeInfo(2));
        if (products.Any(product => string.IsNullOrEmpty(product.szChargeID)))
            throw new InvalidDataException("goods without a name");
        var reader = new ConfFileReader();
        reader.Load(input);
        if (!float.IsFinite(reader.GetFloat("1", "get_money", 0))
            || reader.GetString("1", "price", "").AsSpan().IndexOfAny('\r', '\n') >= 0)
            throw new InvalidDataException("an invalid value");
    }
}
