namespace MobrixCommon.Net.Interface;

/// <summary>One received message.</summary>
public sealed class Decompression
{
    public int iMsgType;
    public byte[] pMsg;
    public int iLen;

    public Decompression() { }

    public Decompression(int type, byte[] body)
    {
        iMsgType = type;
        pMsg = body;
        iLen = body.Length;
    }
}
