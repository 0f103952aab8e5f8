using System.Numerics;
using Hall;

namespace Showcase;

/// <summary>
/// Forty players in a list of eight rows, which come back at the other end with the next player. A slow web server in this program
/// has their pictures; until one is there the player has a built-in face.
/// </summary>
public sealed class Guests : Script
{
    const int Count = 40;
    const float Step = 68;

    static readonly string[] names =
    [
        "Ayu", "陈伟", "Budi Santoso", "Chloe", "林芳", "Dewi Lestari", "Ethan", "王强",
            "Putri Anggraini Kusumawardhani", "Grace", "Bartholomew the Lucky of Game Hall",
    ];

    public Atlas Avatars;
    public SceneObject Content;
    public List<UIUserIcon> Faces;
    public List<Text> Names;
    public HeadIcon Seat;
    public Text Seated, Fetched;

    WebServer web;
    int[] players;
    int answers;

    protected override void OnCreate()
    {
        var pictures = App.PackagedFolder;
        web = new WebServer(ask =>
        {
            Thread.Sleep(350);
            Interlocked.Increment(ref answers);
            var file = SafeFile.Inside(pictures, ask.Path.TrimStart('/'));
            return File.Exists(file) ? new WebAnswer(200, File.ReadAllBytes(file), "image/png") : WebAnswer.Missing;
        });
        Content.Size = Content.Size with { Y = Count * Step };
        players = new int[Faces.Count];
        Array.Fill(players, -1);
        Arrange();
        UISpriteAtlas.AddSpriteAtlas(Avatars);
        Seat.SetHeadIconInfo(0, 101, "");
    }

    protected override void OnFrame() => Fetched.Text = $"{answers}";

    protected override void OnDestroy() => web.Dispose();

    /// <summary>Places the rows. Called whenever the list has moved.</summary>
    void Arrange()
    {
        var first = Math.Clamp((int)(Content.AnchoredPosition.Y / Step), 0, Count - Faces.Count);
        for (var player = first; player < first + Faces.Count; player++)
            Fill(player % Faces.Count, player);
    }

    void Fill(int row, int player)
    {
        if (players[row] == player)
            return;
        players[row] = player;
        Faces[row].Object.Parent.AnchoredPosition = new Vector2(0, -player * Step - 4);
        Faces[row].SetUserIcon(player + 1, UrlOf(player), player % 16, new Vector2(52));
        var name = $"{player + 1}  {names[player % names.Length]}";
        TextUtil.CutStrWidth(Names[row], ref name, 250);
    }

    void Sit(int row)
    {
        var player = players[row];
        Seated.Text = Names[row].Text;
        Seat.SetHeadIconInfo(player + 1, player % 16, UrlOf(player));
    }

    /// <summary>Every seventh player's picture is not there.</summary>
    string UrlOf(int player) => $"{web.Url}/kj_common_res/brk_tx_show_{(player % 7 == 6 ? 0 : 101 + player % 12)}.png";
}
