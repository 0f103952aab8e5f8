/*
 * Small records for testing the codec. The number in My fixes how much room a text or array takes,
 * and the order of the fields decides where padding falls.
 */
using MobrixCommon.VO;

namespace Framework.Tests.Net;

/// <summary>One field of every kind, placed so that each needs its padding.</summary>
public partial class EveryKind : WireRecord
{
    /// <summary>
    /// The initial 9 lets a test tell a field that never arrived from one that arrived as zero.
    /// </summary>
    public sbyte s8 = 9;
    public ushort u16 = 9;
    public byte u8;
    [My(3)] public short[] halves;
    public float real;
    /// <summary>
    /// Five bytes in UTF-8, not five characters.
    /// </summary>
    [My(5)] public string text = "kept";
    public long s64;
    public Corner corner;
    [My(2)] public Corner[] corners;
    [My(1)] public ulong[] big;
    public byte last;
}

public partial class Corner : WireRecord
{
    public short x, y;
    /// <summary>
    /// Brings the fields to 5 bytes; aligned to its shorts, the record takes 6.
    /// </summary>
    public sbyte z;
}

public partial class Small : WireRecord
{
    public int number;
}

public partial class Large : WireRecord
{
    public long number;
}

public partial class Empty : WireRecord;

public partial class Holder : WireRecord
{
    public Pair inner;
    public int after;
}

public partial class Pair : WireRecord
{
    [My(2)] public int[] numbers;
}
