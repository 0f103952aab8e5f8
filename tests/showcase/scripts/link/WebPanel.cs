using Hall;
using ProjectBase.Common.Net;

namespace Showcase;

/// <summary>Asks the web service for the player's money, in each of the service's moods.</summary>
public sealed class WebPanel : Script
{
    public Road Road;
    public Text Money, Took, Answered, Hint;
    public SceneObject Faults;

    float askedAt;

    LinkServers Servers => Object.GetAbove<LinkScene>().Servers;

    protected override void OnCreate() => Clear();

    public void ShowLink() => Road.Show(RoadState.Good);

    /// <summary>However it ended, the next request may go.</summary>
    public void ShowEnd(string how, bool isGood)
    {
        Took.Text = FormattableString.Invariant($"{Time.Real - askedAt:0.0} s");
        Answered.Text = how;
        Road.Show(isGood ? RoadState.Good : RoadState.Broken);
        Road.Answer();
        Hint.Text = "";
        Faults.Active = true;
        Servers.Web.Main.Mood = Mood.Well;
    }

    void Ask() => Ask(Mood.Well);
    void AskSlow() => Ask(Mood.Slow);
    void AskLying() => Ask(Mood.Lying);
    void AskSilent() => Ask(Mood.Silent);
    void AskDead() => Ask(Mood.Dead);

    void Forge()
    {
        HttpAesDec.Salt = "somebody else's";
        Ask(Mood.Well);
        HttpAesDec.Salt = Servers.Web.Salt;
    }

    void Ask(Mood mood)
    {
        Servers.Web.Main.Mood = mood;
        askedAt = Time.Real;
        Clear();
        Road.Ask();
        Hint.Text = "Waiting for the answer …";
        Faults.Active = false;
        BaseHttpSendMsg.SendRefreshInfull();
    }

    void Clear()
    {
        Money.Text = Took.Text = Answered.Text = "–";
        Road.Show(RoadState.Waiting);
    }
}
