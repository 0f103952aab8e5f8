using System.Numerics;
using Engine;

namespace Packer.Tests;

/// <summary>The islands are laid out by hand: none may look like another, and all that is pressed there must be in sight.</summary>
public sealed class IslandTests : IDisposable
{
    const int Islands = 10;

    /// <summary>Sizes in pixels on a screen of 720 by 1280: of a button with its stars and price, and of a dig site's marker.</summary>
    static readonly Vector2 button = new(150, 165), marker = new(110, 70);

    /// <summary>The ribbon behind a finished building's stars, and the sign that names a dig site's loot.</summary>
    static readonly Vector2 ribbon = new(168, 44), sign = new(190, 54);

    /// <summary>The range in which buttons are visible: below the top bar, and high enough for the price under the button.</summary>
    const float Highest = 1280 - 300, Lowest = 150;

    static readonly Library library = new([Path.Combine(Sources.Root, "content")]);

    readonly Camera camera;

    public IslandTests()
    {
        Screen.SetSize(720, 1280);
        var written = Tree("Build").Children.Find(child => child.Name == "Camera");
        camera = Place(written, null).Add<Camera>();
        camera.Fov = written.Float("fov");
    }

    public void Dispose() => Loop.End();

    public static TheoryData<int> All => [.. Enumerable.Range(1, Islands)];

    [Theory]
    [MemberData(nameof(All))]
    public void ButtonsAndDigSitesAreInSightAndApart(int island)
    {
        var tree = Tree($"Build_{island}");
        var buttons = Enumerable.Range(1, 5).Select(n => OnScreen(tree, $"Location_{n}", "Point_2")).ToArray();
        var sites = Enumerable.Range(1, 4).Select(n => OnScreen(tree, "Dig_Site", $"Site_{n}")).ToArray();

        Check(buttons, button);
        Check(buttons, ribbon);
        Check(sites, marker);
        Check(sites, sign);
    }

    [Fact]
    public void EachIslandHasItsOwnLandAndTwoBuildingsThatStandNowhereElse()
    {
        var islands = Enumerable.Range(1, Islands).Select(n => Written(Written($"Build_{n}").Node["basedOn"]).Node).ToArray();
        var lands = islands.Select(island => island.Children[0].Children.Find(child => child["name"] == "Land")["data"]);
        var buildings = islands.Select(island => island.Children.Select(child => child["building"]).Where(name => name != null).ToArray());
        var standOnce = buildings.SelectMany(names => names).CountBy(name => name).Where(one => one.Value == 1).Select(one => one.Key);

        Assert.Equal(Islands, lands.Distinct().Count());
        Assert.All(buildings, names => Assert.True(names.Intersect(standOnce).Count() >= 2, string.Join(", ", names)));
    }

    static void Check(Vector2[] places, Vector2 size)
    {
        Assert.All(places, place => Assert.InRange(place.X, size.X / 2, Screen.Width - size.X / 2));
        Assert.All(places, place => Assert.InRange(place.Y, Lowest, Highest));
        for (var i = 0; i < places.Length; i++)
            for (var j = 0; j < i; j++)
            {
                var apart = Vector2.Abs(places[i] - places[j]);
                Assert.True(apart.X >= size.X || apart.Y >= size.Y, $"{j + 1} and {i + 1} lie {apart} apart");
            }
    }

    Vector2 OnScreen(Node tree, string group, string name)
    {
        var outer = tree.Children.Find(child => child["name"] == group);
        var inner = outer.Children.Find(child => child["name"] == name);
        var seen = camera.ToScreen(Place(inner, Place(outer, null)).Position);
        return new Vector2(seen.X, seen.Y);
    }

    static SceneObject Place(Node written, SceneObject parent) => new(written["name"], parent)
    {
        LocalPosition = written.Vector3("at", default),
        LocalAngles = written.Vector3("angles", default),
    };

    static Source Written(string template) =>
        library.Sources.Single(source => source.Kind == "template" && source.Name == template);

    static Node Tree(string template)
    {
        var source = Written(template);
        return new Expander(library, source.Pack.Group).Template(source);
    }
}
