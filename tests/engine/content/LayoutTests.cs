using System.Numerics;

namespace Engine.Tests;

public enum Taste { Sweet, VerySour }

public class Candy : Script
{
    public int Count;
    public float Weight;
    public bool Wrapped;
    public Taste Taste;
    public Vector2 Offset;
    public Color Tint;
    public string Caption;
    public int[] Pays;
    public List<Vector2> Path;
    public SceneObject Box;
    public Candy Neighbour;
    public Candy[] Row = [];
    public List<SceneObject> Spots;
    public List<Layer> Layers;
    [Runtime] public int Eaten;
    public string SeenAtCreate;

    void Eat() => Eaten++;

    protected override void OnCreate() => SeenAtCreate = $"{Count} {Row.Length} {Box?.Name}";

    public class Layer : FieldGroup
    {
        public string Name;
        public SceneObject Place;
    }
}

public class LayoutTests : EngineTest
{
    static SceneObject Build(string xml) => Layout.Build(NodeXml.Parse(xml, "candy.xml"));

    [Fact]
    public void EverythingIsSetAndBoundBeforeAScriptIsCreated()
    {
        var template = Build("""
            <Candy name="Bag" Count="3" Box="Lid">
              <Object name="Lid" />
              <Candy bind="Row[]" /><Candy bind="Row[]" /><Candy bind="Candy.Row[3]" />
            </Candy>
            """);
        var candy = template.Get<Candy>();
        Frames(2);
        Assert.Null(candy.SeenAtCreate);

        template.SetParent(new SceneObject("Canvas"), false);
        Assert.Null(candy.SeenAtCreate);
        template.Active = true;
        Assert.Equal("3 4 Lid", candy.SeenAtCreate);
        Assert.Equal(template.Children[3].Get<Candy>(), candy.Row[3]);
        Assert.True(candy.Row[2] == null);
    }

    [Fact]
    public void ValuesOfEveryKindAreRead()
    {
        var candy = Build("""
            <Candy count="12" Weight="1.5" Wrapped="true" Taste="very-sour" Offset="3,-4" Tint="#FF000080" Caption="a, b; c"
                   Pays="1,2,3" Path="0,1; 2,3">
              <Object name="A" />
              <Object name="B"><with><Candy Spots="A, ../A, ." Neighbour=".." /></with></Object>
            </Candy>
            """).Get<Candy>();
        Assert.Equal((12, 1.5f, true, Taste.VerySour), (candy.Count, candy.Weight, candy.Wrapped, candy.Taste));
        Assert.Equal((new Vector2(3, -4), "#FF000080", "a, b; c"), (candy.Offset, candy.Tint.ToString(), candy.Caption));
        Assert.Equal([1, 2, 3], candy.Pays);
        Assert.Equal([new(0, 1), new(2, 3)], candy.Path);
        var inner = candy.Object.Child("B").Get<Candy>();
        Assert.Equal(["A", "A", "B"], inner.Spots.Select(s => s.Name));
        Assert.Equal(candy, inner.Neighbour);
    }

    [Fact]
    public void ReferencesInsideACopyPointIntoTheCopy()
    {
        var template = Build("""
            <Object name="Bag">
              <with><Candy><Layers name="lid" place="Lid" /><Layers name="self" place="." /></Candy></with>
              <Object name="Lid" />
            </Object>
            """);
        var copy = template.Copy(new SceneObject("Canvas"));
        var layers = copy.Get<Candy>().Layers;
        Assert.Equal([copy.Child("Lid"), copy], layers.Select(l => l.Place));
        Assert.Equal("lid", layers[0].Name);
        Assert.False(copy.ActiveInTree);
    }

    [Fact]
    public void AButtonWithImageAttributesGetsAnImage()
    {
        var coin = new Sprite { Name = "coin", Width = 80, Height = 40 };
        var links = new Links { ["sprite:coin"] = coin };
        var panel = Layout.Build(NodeXml.Parse("""
            <Candy><Button name="Plain" /><Button name="Seen" sprite="coin" color="#FF0000" click="Eat" /></Candy>
            """), links);
        Assert.Null(panel.Child("Plain").Get<Image>());
        var seen = panel.Child("Seen").Get<Image>();
        Assert.Equal((coin, "#FF0000FF", new Vector2(80, 40)), (seen.Sprite, seen.Color.ToString(), seen.Object.Size));

        panel.SetParent(new SceneObject("Canvas"), false);
        panel.Child("Seen").Get<Button>().Click.Raise();
        Assert.Equal(1, panel.Get<Candy>().Eaten);
    }

    sealed class Links : Dictionary<string, object>, ILinks
    {
        public object Find(string link) => this.GetValueOrDefault(link);
    }

    [Theory]
    // attributes, then left, bottom, right, top inside a parent of 400x200 whose lower left corner is 0,0
    [InlineData("size='100x50'", 150, 75, 250, 125)]
    [InlineData("at='10,20' size='100x50' pivot='left'", 210, 95, 310, 145)]
    [InlineData("at='-10,-10' size='100x50' pin='top-right'", 290, 140, 390, 190)]
    [InlineData("at='0,-25' size='-40x50' anchor='top-wide'", 20, 150, 380, 200)]
    [InlineData("fill='0'", 0, 0, 400, 200)]
    [InlineData("pivot='0,0' fill='10,20'", 10, 20, 390, 180)]
    [InlineData("fill='1,2,3,4'", 1, 2, 397, 196)]
    [InlineData("anchor='0.25,0,0.5,1'", 100, 0, 200, 200)]
    public void PlacementAttributesSetTheRectangle(string words, float left, float bottom, float right, float top)
    {
        var parent = Build($"<Object size='400x200' pivot='0,0'><Object {words} /></Object>");
        var o = parent.Children[0];
        var at = new Vector2(o.LocalPosition.X, o.LocalPosition.Y);
        Assert.Equal((new Vector2(left, bottom), new Vector2(right, top)), (at + o.RectMin, at + o.RectMax));
    }

    [Theory]
    [InlineData("<Candi />", "there is no component named 'Candi'")]
    [InlineData("<Candy Colour='#FFF' />", "Candy has nothing named 'Colour' to set")]
    [InlineData("<Candy Eaten='1' />", "Candy has nothing named 'Eaten' to set")]
    [InlineData("<Candy Count='many' />", "Count=\"many\" is not a whole number")]
    [InlineData("<Candy Tint='red' />", "Tint=\"red\" is not a colour")]
    [InlineData("<Candy Box='Bax' />", "there is no object 'Bax'")]
    [InlineData("<Candy><Object bind='Boxx' /></Candy>", "no script above has a field 'Boxx'")]
    [InlineData("<Candy><Object bind='Neighbour' name='X' /></Candy>", "'Neighbour' wants Candy, which this object doesn't have")]
    [InlineData("<Object size='big' />", "size=\"big\" is not numbers")]
    [InlineData("<Object><Candy></Object>", "")]
    public void ErrorsAreReportedWithFileAndLine(string xml, string message)
    {
        var error = Assert.Throws<ContentException>(() => Build("\n" + xml));
        Assert.StartsWith("candy.xml(2): ", error.Message);
        Assert.Contains(message, error.Message);
    }

    [Fact]
    public void ASceneIsCompleteBeforeItsFirstScriptIsCreated()
    {
        Layout.BuildScene(NodeXml.Parse("<Scene><Finder name='First' /><Object name='Last' /></Scene>"));
        Assert.Equal("Last", SceneObject.Find("First").Get<Finder>().Found.Name);
    }

    public class Finder : Script
    {
        [Runtime] public SceneObject Found;
        protected override void OnCreate() => Found = SceneObject.Find("Last");
    }
}
