/*
 * Shows one server's id, address and port on a button, and a press hands that server to the
 * BLD_IPConnect that filled the row. Init has to run before SetInfo, which writes to the texts
 * that Init finds, and SetInfo before a press, which uses both references it stores.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>One server in the developer's picker.</summary>
public class BLD_IPConnectInfo : Script
{
    Text m_txtServerID, m_txtServerIP, m_txtServerPort;
    HttpServerInfo m_serverInfo;
    BLD_IPConnect m_ipConnect;

    public void Init()
    {
        m_txtServerID = Object.Child("Text_ServerID").Get<Text>();
        m_txtServerIP = Object.Child("Text_ServerIP").Get<Text>();
        m_txtServerPort = Object.Child("Text_ServerPort").Get<Text>();
        Object.Get<Button>().Click.Add(ClickConnect);
    }

    public void SetInfo(HttpServerInfo serverInfo, BLD_IPConnect ipConnect)
    {
        m_serverInfo = serverInfo;
        m_ipConnect = ipConnect;
        m_txtServerIP.Text = "IP:" + Tools.GetStrIP(serverInfo.iServerIP);
        m_txtServerID.Text = $"SeverID:{serverInfo.iServerID}";
        m_txtServerPort.Text = $"Port:{serverInfo.iServerPort}";
    }

    public void ClickConnect() => m_ipConnect.EnterGame(m_serverInfo);
}
