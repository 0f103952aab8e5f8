using System.Net.Sockets;
using Engine;
using MobrixCommon.Net.Interface;
using MobrixCommon.Net.Proxy;

namespace MobrixCommon.Net;

/// <summary>Receiving, on pool threads. Whatever a socket that is no longer current delivers is ignored.</summary>
public sealed partial class SocketDispatcher
{
    const int ReceiveSize = 4096;

    /// <summary>
    /// Whether game data has arrived since the last connect. Until then, an error counts as a failed attempt to connect.
    /// </summary>
    bool m_bReceiveSuccess;

    bool IsCurrent(Socket socket) => socket == m_socket && !m_bAlreadyClose;

    async Task Receive(Socket socket)
    {
        var buffer = new byte[ReceiveSize];
        try
        {
            if (m_bProxy && !await HasTunnel(socket, buffer))
                return;
            while (OnBytes(socket, buffer, await socket.ReceiveAsync(buffer))) { }
        }
        catch (Exception e)
        {
            ReceiveFailed(socket, e);
        }
    }

    /// <summary>Waits for the proxy's answer. False when the proxy refuses the tunnel.</summary>
    async Task<bool> HasTunnel(Socket socket, byte[] buffer)
    {
        var size = 0;
        do
        {
            var count = await socket.ReceiveAsync(buffer.AsMemory(size));
            if (count == 0)
                return ServerClosed(socket);
            size += count;
        }
        while (size < buffer.Length && HttpProxy.IsIncomplete(buffer.AsSpan(0, size)));

        lock (gate)
        {
            if (!IsCurrent(socket))
                return false;
            if (m_proxy.JudgeConnectInfoSuccess(buffer[..size]) == 0)
            {
                QueueEvent(SocketStatusInfo.NotLink, Detail($"SocketDispatcher Proxy connect fail,{Peer},intranetIp {ProxyTarget}"));
                return false;
            }
            m_bLastUseProxy = true;
            QueueEvent(SocketStatusInfo.LinkSuccess, $"{Peer},Proxy Mode=True");
            return true;
        }
    }

    /// <summary>Processes received bytes. False when there is nothing more to receive.</summary>
    bool OnBytes(Socket socket, byte[] buffer, int count)
    {
        if (count == 0)
            return ServerClosed(socket);
        lock (gate)
        {
            if (!IsCurrent(socket))
                return false;
            var isValid = m_data.PushData(buffer, count) >= 0;
            while (m_data.GetData() is { } body)
                QueueMessage(body);
            if (!isValid)
                OnLinkLost(socket, ReceiveError, "malformed frame");
            m_bReceiveSuccess = true;
            return isValid;
        }
    }

    void QueueMessage(byte[] body)
    {
        var plain = m_aesDec.Decrypt(body);
        var message = new Decompression(m_logicData.UnPack(plain), plain);
        (m_lisNoLockMsgType.Contains(message.iMsgType) ? m_queNoLockMsg : m_queMsg).Enqueue(message);
        SocketTraffic.Received(message.iMsgType);
    }

    bool ServerClosed(Socket socket)
    {
        lock (gate)
        {
            if (!IsCurrent(socket))
                return false;
            Log.Error("SocketDispatcher ReceiveCallBack() exception 1");
            OnLinkLost(socket, ClosedByServer, "");
            return false;
        }
    }

    void ReceiveFailed(Socket socket, Exception error)
    {
        int next, ownGeneration;
        lock (gate)
        {
            if (!IsCurrent(socket))
            {
                if (error is ObjectDisposedException)
                    Log.Warning($"SocketDispatcher ReceiveCallBack() ObjectDisposedException,but continue{error.Message}");
                return;
            }
            Log.Error("SocketDispatcher ReceiveCallBack() exception 2");
            Log.Error($"SocketDispatcher ReceiveCallBack(){error}{(error is SocketException e ? e.SocketErrorCode : "")}");
            if (m_bReceiveSuccess)
            {
                OnLinkLost(socket, ReceiveError, error.Message);
                return;
            }
            // No data has arrived on this connection, as when a proxy drops the tunnel, so the next proxy is tried.
            DropConnection();
            LogFailure(ConnectThrew);
            if (m_bProxy)
                QueueEvent(SocketStatusInfo.ProxyNotLink, Peer);
            next = m_bProxy ? index_CurUsedProxpIp + 1 : 0;
            ownGeneration = generation;
        }
        try
        {
            TryFrom(next, ownGeneration);
        }
        catch (OperationCanceledException)
        {
            // The caller has closed or changed the connection in the meantime.
        }
    }
}
