/*
 * Times the building and the copying of one panel against plain code that makes a like tree of
 * objects. Both figures take the layout text and the links from Panel and hand Panel.Write to
 * Cost.Compare as the other side, so their ratios share one yardstick. Panel holds the same tree
 * twice, as text in Describe and as code in Write, and the two have to be changed together.
 */
using System.Numerics;
using System.Text;

namespace Bench;

/// <summary>A panel of 200 objects from the bytes of its bundle, against the same objects made by plain code.</summary>
sealed class PanelFigure : Figure
{
    public override string Name => "content: loading a panel of 200 objects";

    public override string Measure()
    {
        // Parsing and packing happen once, before the timed rounds, so a round pays for reading
        // the bytes and building the objects but not for XML.
        var packed = NodeBytes.Write(NodeXml.Parse(Panel.Layout));
        return Cost.Compare(
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                    Layout.Build(NodeBytes.Read(packed), Panel.Links);
            },
            Panel.Write, "plain code");
    }
}

/// <summary>A copy of that panel, which is how games make most of their objects.</summary>
sealed class CopyFigure : Figure
{
    public override string Name => "content: copying a panel of 200 objects";

    public override string Measure()
    {
        var panel = Layout.Build(NodeXml.Parse(Panel.Layout), Panel.Links);
        // The parent is inactive, like the root in Panel.Write, so both sides make their objects
        // beneath something that is switched off.
        var parent = new SceneObject("hidden") { Active = false };
        var result = Cost.Compare(
            rounds =>
            {
                // Each copy goes in the round that made it, as the root does in Panel.Write;
                // otherwise the parent would gather more children with every round.
                for (var i = 0; i < rounds; i++)
                    panel.Copy(parent).DestroyNow();
            },
            Panel.Write, "plain code");
        parent.DestroyNow();
        return result;
    }
}

static class Panel
{
    public static readonly ILinks Links = new OneSprite();
    public static readonly string Layout = Describe();

    static string Describe()
    {
        var xml = new StringBuilder("<Object size='1280x720'>");
        // 66 cells of three objects and the root make 199, the 200 of the names. Cell 2 stands at
        // 20,10.
        for (var i = 0; i < 66; i++)
            xml.Append($"""
                <Image name="Cell{i}" sprite="plate" at="{i * 10},{i * 5}" size="90x90" color="#FFCC00">
                  <Button name="Press" sprite="plate" at="0,10" size="80x30" pressedScale="0.9" />
                  <Text name="Count" text="{i}" at="0,-30" size="80x24" fontSize="20" color="#FFFFFF" outline="2" />
                </Image>
                """);
        return xml.Append("</Object>").ToString();
    }

    public static void Write(int rounds)
    {
        for (var round = 0; round < rounds; round++)
        {
            var root = new SceneObject("Panel") { Active = false, SizeDelta = new(1280, 720) };
            for (var i = 0; i < 66; i++)
            {
                var cell = new SceneObject("Cell", root) { SizeDelta = new(90), AnchoredPosition = new(i * 10, i * 5) };
                var back = cell.Add<Image>();
                back.Sprite = OneSprite.Plate;
                // The layout's #FFCC00 as fractions: CC is 204, and 204 / 255 = 0.8.
                back.Color = new Color(1, 0.8f, 0);
                var press = new SceneObject("Press", cell) { SizeDelta = new(80, 30), AnchoredPosition = new(0, 10) };
                press.Add<Image>().Sprite = OneSprite.Plate;
                press.Add<Button>().PressedScale = 0.9f;
                var count = new SceneObject("Count", cell) { SizeDelta = new(80, 24), AnchoredPosition = new Vector2(0, -30) }.Add<Text>();
                count.Text = "7";
                count.FontSize = 20;
                count.Outline = 2;
            }
            root.DestroyNow();
        }
    }

    sealed class OneSprite : ILinks
    {
        public static readonly Sprite Plate = new() { Name = "plate", Width = 64, Height = 64 };
        /// <summary>
        /// Answers every link with the one sprite that Write also uses, so no search for assets
        /// enters the time.
        /// </summary>
        public object Find(string link) => Plate;
    }
}
