/*
 * Covers how texts reach the screen and how their pictures are stored: bulletins cut from one
 * string, pictures set into a text, the widths of pay table rows, and a dictionary kept as two
 * lists. The tests are independent of each other and share only the scene root of the base class.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Game_Logic.S_Game.Rewrite.Text;
using Game_Logic.Zestorine.TextImageInline;
using Slot_Base;

namespace Slot.Tests;

public sealed class PanelTextTests : PanelTest
{
    /// <summary>
    /// "!@" parts the two lines and "^&amp;*" the parts of a line. A line of three parts is joined,
    /// and its middle part is the amount: a, b and c give "abc" and "b". In the second row that
    /// part is empty in the first line, so the amount is "e" from the other. A line of two parts
    /// shows nothing, and neither does a bulletin of three lines.
    /// </summary>
    [Theory]
    [InlineData("a^&*b^&*c!@d", "b", "abc", "d")]
    [InlineData("a^&*^&*c!@d^&*e^&*f", "e", "ac", "def")]
    [InlineData("a!@b^&*c", "", "a", "")]
    [InlineData("a!@b!@c", "", "", "")]
    [InlineData(null, "", "", "")]
    public void ABulletinShowsWhatHasTheRightFormAndNoTagsOfAName(string content, string amount, string second, string third)
    {
        var bulletin = new BulletinText(content);
        var text = root.Add<Text>();
        // The name comes back with other brackets and a space for its line break, so it can
        // neither change the size nor add a line.
        text.Text = bulletin.Lines("Wow", BulletinText.WithoutTags("<size=900>\nX"));
        var shown = string.Concat(text.Cells.ToArray().Select(cell => (char)cell.Character));
        Assert.Equal((amount, $"Wow ‹size=900› X\n{second}\n{third}"), (bulletin.Amount, shown));
    }

    [Fact]
    public void PicturesLieOnTheirRoomAndFollowTheText()
    {
        root.Size = new Vector2(400, 200);
        var text = root.Add<TextPro>();
        var quad = root.Add<TextProQuad>();
        quad.szImage = [ImageSetting.Parse("0 4 0 0")];
        quad.ChangeDicSprite("coin", new Sprite { Width = 100, Height = 50 });
        quad.ChangeDicSprite("wide", new Sprite { Width = 1000, Height = 200 });
        quad.SetTextProText("]a[ coin ,x]b][gone][wide]");
        // A known name becomes a quad, without its spaces and what follows the comma; an unknown
        // one stays as text. The size is the height and the width a ratio. The wide picture is
        // shrunk from 1000 x 200 to the room's 400, which gives 80 and 5.
        Assert.Equal("]a<quad material=1 size=0050 width=2.000 />b][gone]<quad material=1 size=0080 width=5.000 />", text.Text);

        Play(0.1f);
        // The wider root moves the text, and the pictures have to follow without a new call of
        // SetTextProText.
        root.Size = new Vector2(900, 200);
        Play(0.1f);
        var rooms = text.Cells.ToArray().Where(cell => cell.IsPicture).Select(cell => cell.Min).ToArray();
        // The offset is half the picture's size: 50 and 25, less the 4 of the image setting, gives
        // 21. The second picture has no setting, so 400 x 80 gives 200 and 40.
        Assert.Equal(new Vector3(rooms[0] + new Vector2(50, 21), 0), root.Children[0].LocalPosition);
        Assert.Equal(new Vector3(rooms[1] + new Vector2(200, 40), 0), root.Children[1].LocalPosition);

        quad.SetTextProText("plain");
        Assert.DoesNotContain(root.Children, picture => picture.Active);
    }

    /// <summary>Both texts of a row shrink to their boxes, so the boxes must lie apart.</summary>
    [Theory]
    [InlineData("candy/zq/panels/ZQ_PayRow.xml")]
    [InlineData("characters/qw/panels/WQ_PayRow.xml")]
    [InlineData("thunder/torvax/panels/Torvax_PayRow.xml")]
    public void CountAndPrizeStayApartInThePayTable(string layout)
    {
        const int gap = 6;
        var row = XDocument.Load(Path.Combine(Sources.Root, "content", layout)).Root;
        // Compares widths only: the row must hold those of its children and the gap.
        Assert.True(Width(row) >= row.Elements().Sum(Width) + gap);

        static int Width(XElement element) => int.Parse(element.Attribute("size").Value.Split('x')[0], CultureInfo.InvariantCulture);
    }

    [Fact]
    public void PicturesByKeyAreStoredAsTwoLists()
    {
        // The key "a" comes twice, and its later value 3 wins. The fourth value has no key and is
        // left out.
        var dictionary = new SerializationDict<string, int> { serializationKeys = ["a", "b", "a"], serializationValues = [1, 2, 3, 4] };
        dictionary.Deserialize();
        Assert.Equal([new("a", 3), new("b", 2)], dictionary);

        // Fills the shorter key list with null up to the four values. SetSerializationKeys then
        // makes each key from the value at its place.
        dictionary.SyncSerializationKeysAndValues();
        Assert.Equal(["a", "b", "a", null], dictionary.serializationKeys);
        dictionary.SetSerializationKeys(value => $"n{value}");
        Assert.Equal(["n1", "n2", "n3", "n4"], dictionary.serializationKeys);

        dictionary["c"] = 5;
        // Writes both lists anew from the dictionary, so the second "a" and the surplus value are
        // gone.
        dictionary.Serialize();
        Assert.Equal(["a", "b", "c"], dictionary.serializationKeys);
        Assert.Equal([3, 2, 5], dictionary.serializationValues);
    }
}
