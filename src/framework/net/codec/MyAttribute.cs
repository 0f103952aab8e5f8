namespace MobrixCommon.VO;

/// <summary>Size of a record's text in bytes, or of its array in elements: <c>[My(32)] public string szNickName;</c></summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MyAttribute(int size) : Attribute
{
    readonly int m_iSize = size;

    public int SizeConst => m_iSize;
}
