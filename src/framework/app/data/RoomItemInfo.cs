using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Global;

/// <summary>One room in a lobby's list.</summary>
public sealed class RoomItemInfo
{
    public int iGameID;
    /// <summary>The base point of its room type.</summary>
    public int iOrderValue;
    public HttpRoomTypeInfo pHttpRoomTypeInfo = new();
    public HttpServerInfo pHttpServerInfo = new();
}
