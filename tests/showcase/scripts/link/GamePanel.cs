/*
 * Shows the state of the game's connection and passes presses on to the scene's servers. A
 * connection runs through ShowLink, ShowRoom and then ShowTrip for each answered probe, while
 * Leave ends it. The fault controls are active only from ShowRoom until the next ShowLink or
 * Leave, since the faults need a player in a room.
 */
using Servers;

namespace Showcase;

/// <summary>The game's link, login and round trip, and what its server can do to the player.</summary>
public sealed class GamePanel : Script
{
    public Road Road;
    public Text Link, Login, Trip, Hint;
    public SceneObject Faults, Again;

    LinkServers Servers => Object.GetAbove<LinkScene>().Servers;

    protected override void OnCreate() => ShowLink(null);

    /// <summary>Shows the server's address; null when there is no connection.</summary>
    public void ShowLink(string address)
    {
        Link.Text = address ?? "none";
        // Name and time belong to the former connection, so a new link or a loss clears both.
        Login.Text = Trip.Text = "–";
        Road.Show(address == null ? RoadState.Broken : RoadState.Waiting);
        Say(address == null ? "" : "Waiting for the server …");
    }

    public void ShowRoom(string name)
    {
        Login.Text = name;
        Road.Show(RoadState.Good);
        Hint.Text = "";
        Faults.Active = true;
    }

    public void ShowTrip(long milliseconds)
    {
        Trip.Text = $"{milliseconds} ms";
        Road.Answer();
    }

    public void Leave(string where)
    {
        Say(where);
        // Has to follow Say, which hides this control along with the faults.
        Again.Active = true;
    }

    void Say(string hint)
    {
        Hint.Text = hint;
        Faults.Active = Again.Active = false;
    }

    void Kill() => Servers.Kill();
    void KickToHall() => Servers.KickOut(SentTo.Hall, "The room closes for today.");
    void KickToLogin() => Servers.KickOut(SentTo.Login, "Please sign in again.");
    void Move() => Servers.Move();
    void GoSilent() => Servers.MoveIntoSilence();
    void Fill() => Servers.TurnAway();
    void EnterAgain() => Scenes.Load("link");
}
