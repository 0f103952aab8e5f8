/*
 * Lists the servers offered for a room, one row each, and enters the game on one of them or on a
 * typed address. Show copies a template row per server, and Close destroys the copies so that the
 * next Show starts from an empty list. EnterGame stores the chosen server and then lets the
 * mediator change the scene; OnClickDIYConnect builds its own server record and takes the same
 * path.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Numerics;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>For developers: the choice among a room's servers, or of a typed address.</summary>
public class BLD_IPConnect : Script
{
    /// <summary>
    /// Fewest characters accepted as a port: "7" is refused, "80" is taken.
    /// </summary>
    const int ShortestText = 2;

    readonly List<BLD_IPConnectInfo> lisIPInfo = [];
    InputField m_inputTextIP, m_inputTextPort;
    SceneObject m_ipInfo;
    /// <summary>
    /// The first server of the list, used as the pattern for a typed address.
    /// </summary>
    HttpServerInfo m_CurRoomInfo;

    protected override void OnCreate()
    {
        Init();
        Object.Active = false;
    }

    void Init()
    {
        Object.Child("Root/Button_Close").Get<Button>().Click.Add(Close);
        Object.Child("Root/Diy_IP/Button_Connect").Get<Button>().Click.Add(OnClickDIYConnect);
        m_inputTextIP = Object.Child("Root/Diy_IP/Ip/InputField").Get<InputField>();
        m_inputTextPort = Object.Child("Root/Diy_IP/Port/InputField").Get<InputField>();
        m_ipInfo = Object.Child("Root/ScrollView/Viewport/Content/IPInfo");
    }

    /// <param name="vcAllowServers">At least one.</param>
    public void Show(List<HttpServerInfo> vcAllowServers)
    {
        foreach (var server in vcAllowServers)
        {
            // Copied next to the template under the same parent. Activity and scale are then set
            // explicitly, so the row does not depend on the state of the template.
            var copy = m_ipInfo.Copy(m_ipInfo.Parent);
            copy.Name = $"Server{server.iServerID}";
            copy.Active = true;
            copy.LocalScale = Vector3.One;
            var row = copy.Get<BLD_IPConnectInfo>();
            row.Init();
            row.SetInfo(server, this);
            lisIPInfo.Add(row);
        }
        // A typed address replaces only address and port, so the game id and everything else come
        // from this server. An empty list would fail here.
        m_CurRoomInfo = vcAllowServers[0];
        Object.Active = true;
    }

    public void Close()
    {
        lisIPInfo.ForEach(row => row.Object.Destroy());
        lisIPInfo.Clear();
        Object.Active = false;
    }

    public void EnterGame(HttpServerInfo serverInfo)
    {
        Object.Active = false;
        // Has to come before the change of scene, because the table scene connects to the server
        // stored here.
        GlobeData.GetInstance().SetEnterServerInfo(serverInfo);
        BLD_LogicMediator.GetInstance().EnterGame(serverInfo.iGameID);
    }

    public void OnClickDIYConnect()
    {
        var address = GetIntByIp(m_inputTextIP.Text);
        if (address == 0 || m_inputTextPort.Text.Length < ShortestText)
            return;
        // Changes a copy, because the room list uses the original record until the program ends.
        var server = XConvert.ToObject<HttpServerInfo>(XConvert.ToByte(m_CurRoomInfo));
        // Both address fields are set, and below both port fields, so that neither pair still
        // points to the listed server.
        server.iServerIP = server.iServerIP2 = address;
        var port = int.TryParse(m_inputTextPort.Text, CultureInfo.InvariantCulture, out var typed) ? typed : 0;
        server.iServerPort = server.iServerPort2 = port;
        EnterGame(server);
    }

    /// <summary>The address as a number, with its first part in the lowest byte; 0 for anything but four numbers up to 255.</summary>
    public static int GetIntByIp(string ip)
    {
        var parts = ip.Split('.');
        Span<byte> bytes = stackalloc byte[4];
        if (parts.Length != bytes.Length)
            return 0;
        for (var i = 0; i < bytes.Length; i++)
            if (!byte.TryParse(parts[i], CultureInfo.InvariantCulture, out bytes[i]))
                return 0;
        return BinaryPrimitives.ReadInt32LittleEndian(bytes);
    }
}
