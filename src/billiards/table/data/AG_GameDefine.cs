namespace Billiards;

/// <summary>Inside messages of the network test.</summary>
public static class AG_GameDefine
{
    /// <summary>With the round trip in milliseconds.</summary>
    public const string TEST_NET_NOTICE = "testNetDealyTime";
    public const string TEST_NET_DELAY_TOO_LONG = "testNetDealyTooLong";
}
