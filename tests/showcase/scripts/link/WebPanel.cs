/*
 * Sends one request at a time and shows how it went. Ask sets the fault, notes the time and hides
 * the controls; WebMediator later calls ShowEnd, which shows the result and brings the controls
 * back.
 */
using Hall;
using ProjectBase.Common.Net;

namespace Showcase;

/// <summary>Asks the web service for the player's money, in each of the service's fault modes.</summary>
public sealed class WebPanel : Script
{
    public Road Road;
    public Text Money, Took, Answered, Hint;
    public SceneObject Faults;

    float askedAt;

    LinkServers Servers => Object.GetAbove<LinkScene>().Servers;

    protected override void OnCreate() => Clear();

    public void ShowLink() => Road.Show(RoadState.Good);

    /// <summary>Shows how a request ended, and allows the next one.</summary>
    public void ShowEnd(string how, bool isGood)
    {
        Took.Text = FormattableString.Invariant($"{Time.Real - askedAt:0.0} s");
        Answered.Text = how;
        Road.Show(isGood ? RoadState.Good : RoadState.Broken);
        Road.Answer();
        Hint.Text = "";
        Faults.Active = true;
        // A fault holds for one request only; the next starts from a healthy service.
        Servers.Web.Main.FaultMode = FaultMode.None;
    }

    void Ask() => Ask(FaultMode.None);
    void AskSlow() => Ask(FaultMode.Slow);
    void AskLying() => Ask(FaultMode.Lying);
    void AskSilent() => Ask(FaultMode.Silent);
    void AskDead() => Ask(FaultMode.Dead);

    void Forge()
    {
        // The wrong salt is in place only while the request is sent, and the right one returns at
        // once for later requests and answers.
        HttpAesDec.Salt = "somebody else's";
        Ask(FaultMode.None);
        HttpAesDec.Salt = Servers.Web.Salt;
    }

    void Ask(FaultMode fault)
    {
        // The mode must be set before the request goes out, or the service would still answer in
        // the old one.
        Servers.Web.Main.FaultMode = fault;
        askedAt = Time.Real;
        Clear();
        Road.Ask();
        Hint.Text = "Waiting for the answer …";
        // Hidden until the end is known, because askedAt can time only one request.
        Faults.Active = false;
        BaseHttpSendMsg.SendRefreshInfull();
    }

    void Clear()
    {
        Money.Text = Took.Text = Answered.Text = "–";
        Road.Show(RoadState.Waiting);
    }
}
