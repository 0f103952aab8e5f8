/*
 * Supplies the no-op base for the tests' links: sends report 0 and `IsConnect` says true, so code
 * that asks for a connection carries on.
 */
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;

namespace Framework.Tests;

/// <summary>A dispatcher that is connected and does nothing; tests override what they observe.</summary>
abstract class QuietLink : IDispatcher
{
    public virtual int SendMsg(WireRecord obj, int iType) => 0;
    public virtual int SendMsg(IReadOnlyList<WireRecord> objs, int iType) => 0;
    public virtual int SendMsg(byte[] data, int iType) => 0;
    public virtual void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort) { }
    public virtual void Close() { }
    public virtual bool IsConnect() => true;

    /// <summary>
    /// From here on the members are not virtual, so a subclass cannot override them; one must
    /// become virtual before a test can observe it. `GetMsg` and `GetSocketStatus` answer null.
    /// </summary>
    public bool Connect(string strHost, uint iPort, object callBack, bool bProxyConnect) => true;
    public bool Connect(string strUrl, string strBakUrl, string strIntranetUrl) => true;
    public void LockMsg() { }
    public void UnlockMsg() { }
    public void CleanAllMsg() { }
    public void SetProxyServerInfo(List<ProxyInfo> vcProxyInfo, string aimIp, int aimPort) { }
    public Decompression GetMsg() => null;
    public SocketStatusInfo GetSocketStatus() => null;
    public void AddNoLockMsgType(int iMsgType) { }
}
