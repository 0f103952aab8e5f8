/*
 * Checks where layout groups put their children and how groups and texts take their size from
 * their content. Group builds a row or grid of equal 20 by 10 images, and Places turns the visible
 * children into text such as "0:-15,0", which the tests compare. Positions are those of the
 * children's middles, counted from the group's own origin. Most layouts are read after a frame has
 * run; the column is arranged by a direct call instead.
 */
using System.Numerics;

namespace Engine.Tests;

public class LayoutGroupTests : EngineTest
{
    static string Places(SceneObject group) => string.Join(" ", group.Children.Where(child => child.Active).Select(Place));

    /// <summary>
    /// The invariant culture keeps the decimal point whatever the machine's language, and one
    /// decimal hides rounding noise.
    /// </summary>
    static string Place(SceneObject o) => FormattableString.Invariant($"{o.Name}:{o.LocalPosition.X:0.#},{o.LocalPosition.Y:0.#}");

    static T Group<T>(float width, float height, int count) where T : LayoutGroup, new()
    {
        var group = Ui.Put<T>(Ui.Canvas(), "group", 0, 0, width, height);
        for (var i = 0; i < count; i++)
            Ui.Put<Image>(group, $"{i}", 0, 0, 20, 10);
        return group;
    }

    [Fact]
    public void ARowFollowsItsSiblingsAndLeavesHiddenOnesOut()
    {
        var row = Group<RowLayout>(100, 10, 3);
        row.Spacing = new Vector2(-5);
        // Three widths of 20 less two overlaps of 5 make 50, so the row starts at -25 and the
        // middles lie at -15, 0 and 15.
        row.Align = Align.Center;
        Frames();
        Assert.Equal("0:-15,0 1:0,0 2:15,0", Places(row.Object));
        row.Object.Child("0").MoveLast();
        row.Object.Child("1").Active = false;
        Frames();
        Assert.Equal("2:-7.5,0 0:7.5,0", Places(row.Object));
        row.Object.Child("2").Add<LayoutItem>().Grow = 1;
        // The left padding leaves 90. The fixed child takes 20 and the overlap gives 5 back, so
        // the growing one gets 75. With both growing, they share 95 as 47.5 each.
        row.Padding = new Vector4(10, 0, 0, 0);
        Frames();
        Assert.Equal("2:-2.5,0 0:40,0", Places(row.Object));
        Assert.Equal(75, row.Object.Child("2").Size.X);
        row.Object.Child("0").Add<LayoutItem>().Grow = 1;
        Frames();
        Assert.Equal((47.5f, 47.5f), (row.Object.Child("0").Size.X, row.Object.Child("2").Size.X));
    }

    /// <summary>
    /// Appear runs inside the single frame stepped here, so row and text are null until then, yet
    /// both must be laid out when that frame ends.
    /// </summary>
    [Fact]
    public void WhatAppearsDuringAFrameIsArrangedBeforeItIsDrawn()
    {
        RowLayout row = null;
        Text text = null;
        new SceneObject("script").Add<Spy>().Later(0, (Action)Appear);
        Frames();
        Assert.Equal("0:-40,0 1:-20,0", Places(row.Object));
        Assert.Equal(30, text.Object.Size.X);

        void Appear()
        {
            row = Group<RowLayout>(100, 10, 2);
            text = Ui.Put<Text>(Ui.Canvas(), "text", 0, 0, 0, 0);
            text.Object.Add<Fit>().Width = true;
            (text.FontSize, text.Text) = (10, "12345");
        }
    }

    [Fact]
    public void AGridFillsRowsAndAColumnGrowsWithItsTexts()
    {
        var grid = Group<GridLayout>(70, 100, 5);
        // Three columns need 3 * 20 + 2 * 4 = 68 of the 70 units, and a fourth would not fit. Two
        // rows of 10 with a gap of 4 give the height of 24.
        grid.Spacing = new Vector2(4);
        grid.FitHeight = true;
        Frames();
        Assert.Equal("0:-25,7 1:-1,7 2:23,7 3:-25,-7 4:-1,-7", Places(grid.Object));
        Assert.Equal(24, grid.Object.Size.Y);

        var column = Ui.Put<ColumnLayout>(Ui.Canvas(), "column", 0, 0, 100, 0);
        column.FitHeight = true;
        for (var i = 0; i < 2; i++)
        {
            var text = Ui.Put<Text>(column, $"{i}", 0, 0, 100, 0);
            text.Wrap = true;
            text.FontSize = 10;
            text.Object.Add<Fit>();
        }
        // At 6 units a letter, 100 units hold 16 letters, so this text takes two lines. The empty
        // second text still counts as one line, which makes three lines of 11.5.
        column.Object.Child("0").Get<Text>().Text = "one two three four five six";
        column.Arrange();
        Assert.Equal(3 * 11.5f, column.Object.Size.Y, 0.01f);
        Assert.Equal("0:0,5.8 1:0,-11.5", Places(column.Object));
    }

    [Fact]
    public void AListGrowsWithTilesThatCodePlaces()
    {
        var content = Ui.Put<Fit>(Ui.Canvas(), "content", 0, 0, 100, 0);
        // With the pivot at the top the content grows downwards and its tiles keep their places.
        // The last tile's middle is at -380 and it is 30 high, so the content must reach down to
        // 395.
        content.Object.Pivot = new Vector2(0.5f, 1);
        for (var i = 0; i < 10; i++)
            Ui.Put<Image>(content, $"{i}", 0, 0, 100, 30).Object.LocalPosition = new Vector3(0, -20 - 40 * i, 0);
        Frames(5);
        Assert.Equal(395, content.Object.Size.Y, 0.1f);
        Assert.Equal(-380, content.Object.Child("9").LocalPosition.Y);
    }
}
