/*
 * Checks the shared pool behind ScenodePoolContain.GetInstance, which hands out scene objects in
 * two ways. Asked by name, it gives back returned objects that waited under its own object; asked
 * by template, it makes copies beside the template and reuses hidden ones. The pool outlives a
 * scene change, so ChangeScene runs between filling and asking in two tests. Assets, scene source
 * and loop are static state, which Dispose resets after each test.
 */
using System.Numerics;
using MobrixBase.AssetLoad;

namespace Framework.Tests.UiKit;

public sealed class PoolTests : IDisposable
{
    sealed class OneScene : ISceneSource
    {
        public bool Has(string scene) => true;
        public void Build(string scene) => new SceneObject(scene);
    }

    static ScenodePoolContain Pool => ScenodePoolContain.GetInstance();

    public void Dispose()
    {
        Scenes.Source = null;
        AssetUtil.DestoryAsset();
        Loop.End();
    }

    static void ChangeScene()
    {
        Scenes.Source = new OneScene();
        Scenes.Load("next");
        Loop.Step(1 / 60f);
    }

    [Fact]
    public void ReturnedObjectsComeBackInTheirOrderAndInTheNextScene()
    {
        var template = new SceneObject("coin") { Active = false };
        var (one, two) = (Pool.GetScenode("coin", template, true), Pool.GetScenode("coin", template, true));
        one.LocalPosition = new Vector3(3, 4, 5);
        one.Active = true;
        two.Active = true;
        // The last argument true hides the object on its return; two goes back with false and is
        // still active when it comes out again.
        Pool.ReturnScenode("coin", one, true);
        Pool.ReturnScenode("coin", two, false);
        Pool.ReturnScenode("coin", null, true);
        ChangeScene();
        // With false the waiting objects are left alone, even when one of them is passed as
        // template. With true they come out in the order of their return, so one precedes two.
        Assert.NotSame(one, Pool.GetScenode("coin", one, false));
        Assert.Same(one, Pool.GetScenode("coin", null, true));
        Assert.Equal((false, new Vector3(3, 4, 5), Pool.Object), (one.Active, one.LocalPosition, one.Parent));
        Assert.Same(two, Pool.GetScenode(2, "coin", true));
        Assert.True(two.Active);

        Pool.ReturnScenode("coin", one, true);
        Pool.DestroyScenode("coin");
        Loop.Step(1 / 60f);
        // A destroyed object compares equal to null although the variable still refers to it, so
        // Assert.Null would not do here.
        Assert.True(one == null);
    }

    [Fact]
    public void LoadedObjectsAreCopiedAndMissingOnesLogged()
    {
        AssetUtil.SetAsset(2, "effect", new SceneObject("effect") { Active = false });
        AssetUtil.SetAsset(2, "text", "no object");
        Assert.Equal("effect(Clone)", Pool.GetScenode(2, "effect", true).Name);
        using var log = new LogLines();
        // Each miss logs its own line: "text" is an asset but no scene object, "none" is no asset,
        // and the last call has neither a waiting object nor a template.
        Assert.Null(Pool.GetScenode(2, "text", true));
        Assert.Null(Pool.GetScenode(2, "none", true));
        Assert.Null(Pool.GetScenode("none", null, false));
        Assert.Equal(["pGetObj[text] == null", "obj[none] == null", "pGetObj[none] == null"],
            log.Lines.Where(line => line.Contains("obj", StringComparison.OrdinalIgnoreCase)));
    }

    [Fact]
    public void HiddenCopiesOfATemplateAreReused()
    {
        var layer = new SceneObject("layer");
        var template = new SceneObject("star", layer) { Active = false, LocalScale = new Vector3(2), Turn = 30 };
        var here = new Vector3(10, 20, 0);
        Assert.Null(Pool.GetList<Image>(template));
        var stars = Enumerable.Range(0, 3).Select(i => Pool.CreatePoolObject<Image>(template, here)).ToArray();
        Assert.Equal(["star0", "star1", "star2"], stars.Select(s => s.Object.Name));
        Assert.Equal((here, new Vector3(2), 0f, true),
            (stars[2].Object.Position, stars[2].Object.LocalScale, stars[2].Object.Turn, stars[2].Object.Active));

        stars[1].Object.Active = false;
        stars[1].Object.LocalScale = Vector3.One;
        // stars[0] is visible and stands at this very place, yet with true it is returned. Without
        // that argument the hidden stars[1] is taken, becomes the layer's last child and gets the
        // template's scale back.
        Assert.Same(stars[0], Pool.CreatePoolObject<Image>(template, here, null, true));
        Assert.Same(stars[1], Pool.CreatePoolObject<Image>(template, default));
        Assert.Equal((layer.Children[^1], default(Vector3), new Vector3(2)),
            (stars[1].Object, stars[1].Object.Position, stars[1].Object.LocalScale));
        // ClearList keeps the three copies listed but frees them, so the visible stars[0] is
        // handed out again.
        Pool.ClearList(template);
        Assert.Same(stars[0], Pool.CreatePoolObject<Image>(template, here));
        Assert.Equal(stars, Pool.GetList<Image>(template));
    }

    [Fact]
    public void CopiesThatWentWithTheirSceneAreForgotten()
    {
        List<Image> own = [];
        var before = Pool;
        Pool.CreatePoolObject(new SceneObject("a"), default, own);
        ChangeScene();
        var copy = Pool.CreatePoolObject(new SceneObject("b"), default, own);
        Assert.Equal([copy], own);
        Assert.True(copy != null);
        Assert.Same(before, Pool);
    }

    [Fact]
    public void PositionsSurviveAScaledParentAndAReturn()
    {
        var board = new SceneObject("board") { LocalScale = new(0.937f), LocalPosition = new(13.3f, -41.7f, 100), Size = new(600, 500) };
        var template = new SceneObject("light", board) { Active = false, AnchorMin = Vector2.One, AnchorMax = Vector2.One };
        for (var cell = 0; cell < 30; cell++)
        {
            // Integer division makes rows of six: cell 7 is column 1, row 1, at about (-148.7,
            // -102.9). Converting through the board's scale of 0.937 can round the position, and a
            // second request for the same place must still return the same copy.
            var at = new Vector3(cell % 6 * 101.3f - 250, cell / 6 * 97.1f - 200, 100);
            Assert.Same(Pool.CreatePoolObject<Image>(template, at, null, true), Pool.CreatePoolObject<Image>(template, at, null, true));
        }
        var place = template.LocalPosition;
        Pool.ReturnScenode("light", template, true);
        Assert.Equal(place, template.LocalPosition);
    }
}
