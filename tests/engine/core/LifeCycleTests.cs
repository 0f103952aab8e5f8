namespace Engine.Tests;

public class LifeCycleTests : EngineTest
{
    [Fact]
    public void HooksComeInTheirOrder()
    {
        var o = new SceneObject("o");
        o.Add<Spy>();
        Assert.Equal("create show", Spy.Take());
        Frames();
        Assert.Equal("start frame end", Spy.Take());
        o.Active = false;
        Frames();
        Assert.Equal("hide", Spy.Take());
        o.Active = true;
        Assert.Equal("show", Spy.Take());
        Frames();
        Assert.Equal("frame end", Spy.Take());
        Loop.Focus(false);
        o.Destroy();
        Assert.Equal("focus False", Spy.Take());
        Frames();
        Assert.Equal("frame end hide destroy", Spy.Take());
        Assert.True(o == null);
        new SceneObject("late").Add<Spy>();
        Loop.Focus(true);
        Assert.Equal("create focus False show focus True", Spy.Take());
    }

    [Fact]
    public void HiddenObjectCreatesItsScriptsWhenFirstShown()
    {
        var o = new SceneObject("o") { Active = false };
        o.Add<Spy>();
        Frames();
        Assert.Equal("", Spy.Take());
        o.Active = true;
        Assert.Equal("create show", Spy.Take());
    }

    [Fact]
    public void PanelThatHidesItselfOnCreationStartsOnlyWhenShown()
    {
        var parent = new SceneObject("parent") { Active = false };
        var panel = new SceneObject("panel", parent).Add<Spy>();
        var below = new SceneObject("below", panel.Object).Add<Spy>();
        below.Tag = "below ";
        panel.React = hook => { if (hook == "create") panel.Object.Active = false; };
        parent.Active = true;
        Frames(2);
        Assert.Equal("create", Spy.Take());
        panel.Object.Active = true;
        Assert.Equal("show below create below show", Spy.Take());
        Frames();
        Assert.Equal("start below start frame below frame end below end", Spy.Take());
    }

    [Theory]
    [InlineData(true, "create")]
    [InlineData(false, "create created show")]
    public void EnabledSetInOnCreateTakesEffectAfterIt(bool before, string expected)
    {
        var o = new SceneObject("o") { Active = false };
        var spy = o.Add<Spy>();
        spy.Enabled = before;
        spy.React = hook =>
        {
            if (hook != "create")
                return;
            spy.Enabled = !before;
            if (!before)
                Spy.Heard.Add("created");
        };
        o.Active = true;
        Assert.Equal(expected, Spy.Take());
    }

    [Fact]
    public void AScriptThatDestroysItselfInOnShowDoesNotSkipTheNext()
    {
        var o = new SceneObject("o") { Active = false };
        var first = o.Add<Spy>();
        first.React = hook => { if (hook == "show") first.DestroyNow(); };
        o.Add<Spy>().Tag = "next ";
        o.Active = true;
        Assert.EndsWith("next create next show", Spy.Take());
    }

    [Fact]
    public void ATemplateShownWithoutAParentJoinsTheScene()
    {
        var light = Layout.Build(NodeXml.Parse("""<Object name="light" />"""));
        Assert.True(SceneObject.Find("light") == null);
        light.Active = true;
        Assert.Same(light, SceneObject.Find("light"));
        Scenes.Clear(false);
        Assert.True(light == null);
    }

    [Fact]
    public void SwitchingAScriptOffLeavesItsRoutinesRunning()
    {
        var spy = new SceneObject("o").Add<Spy>();
        var steps = 0;
        spy.Run(Count());
        spy.Enabled = false;
        Frames(3);
        Assert.Equal(4, steps);
        spy.Object.Active = false;
        spy.Object.Active = true;
        Frames(3);
        Assert.Equal(4, steps);

        IEnumerator<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void FailingHookIsLoggedAndTheFrameGoesOn()
    {
        var bad = new SceneObject("bad").Add<Spy>();
        bad.React = hook => { if (hook == "frame") throw new InvalidOperationException("oh no"); };
        new SceneObject("good").Add<Spy>().Tag = "good ";
        Frames(2);
        Assert.Equal(2, Logged.Count(l => l == "Exception: InvalidOperationException: oh no"));
        Assert.Equal(2, Spy.Heard.Count(h => h == "good frame"));
    }

    [Fact]
    public void OldSceneEndsBeforeTheNewOneBegins()
    {
        Scenes.Source = new OneSpyScenes();
        Scenes.Load("first");
        Frames();
        new SceneObject("kept") { Stays = true }.Add<Spy>().Tag = "kept ";
        SceneObject.Find("first").Get<Spy>().React = hook => { if (hook == "destroy") new SceneObject("orphan"); };
        Spy.Take();
        Scenes.Load("second");
        Assert.Equal("first", Scenes.ActiveName);
        Frames();
        Assert.StartsWith("first hide first destroy second create second show ", Spy.Take());
        Assert.True(SceneObject.Find("kept") != null);
        Assert.True(SceneObject.Find("orphan") == null);
    }

    sealed class OneSpyScenes : ISceneSource
    {
        public bool Has(string scene) => true;

        public void Build(string scene)
        {
            var root = SceneObject.Begin(scene);
            root.Add<Spy>().Tag = scene + " ";
            root.Enter(null);
        }
    }

    [Fact]
    public void CopyKeepsValuesAndRemapsInternalReferences()
    {
        var root = new SceneObject("root");
        var a = new SceneObject("a", root).Add<Spy>();
        var b = new SceneObject("b", root).Add<Spy>();
        var outside = new SceneObject("outside");
        a.Tag = "a ";
        a.Friend = b;
        a.Places = [b.Object, outside];
        a.React = _ => throw new InvalidOperationException("bound at run time");
        a.Object.LocalPosition = new(3, 4, 5);
        a.Object.Size = new(20, 10);

        var copy = root.Copy();

        var twin = copy.Child("a").Get<Spy>();
        Assert.Equal("root(Clone)", copy.Name);
        Assert.Equal("a ", twin.Tag);
        Assert.Same(copy.Child("b").Get<Spy>(), twin.Friend);
        Assert.Equal([copy.Child("b"), outside], twin.Places);
        Assert.Equal((new(3, 4, 5), new(20, 10)), (twin.Object.LocalPosition, twin.Object.Size));
        Assert.Empty(Logged);
    }
}
