/*
 * Checks TransformUtil, which finds scene objects by a path of child names, moves them to another
 * parent and adds components by class name. Each test builds a small tree below root. LogLines
 * collects what is logged, since a failed lookup returns null and the log is where the reason
 * appears.
 */
using System.Numerics;
using MobrixCommon.Util;

namespace Framework.Tests.Net;

public class SceneHelperTests
{
    sealed class Marker : Component;

    readonly SceneObject root = new("Root");

    [Fact]
    public void PathsGoFromChildToChild()
    {
        // Object a is inactive, yet the path a/b must still lead through it.
        var b = new SceneObject("b", new SceneObject("a", root) { Active = false });
        // A grandchild's child, so its bare name must not be found from root: a path is followed
        // step by step, not searched.
        new SceneObject("deep", b);
        var marker = root.Add<Marker>();
        using var log = new LogLines();

        // An empty path, like a null one, means the starting object itself.
        Assert.Same(root, TransformUtil.getChildObj(root, ""));
        Assert.Same(b, TransformUtil.getChildTrans(marker, "a/b"));
        // The object exists and merely lacks the component, which gives null without a log line,
        // unlike a missing child.
        Assert.Null(TransformUtil.getComponent<Marker>(root, "a/b"));
        Assert.Same(marker, TransformUtil.getComponent<Marker>(root, null));
        Assert.Empty(log.Lines);
        Assert.Null(TransformUtil.getChildObj(root, "deep"));
        Assert.Null(TransformUtil.getComponent<Marker>(marker, "a/deep"));
        Assert.Equal(["Root has no child named deep", "Root has no child named a/deep"], log.Lines);
    }

    [Fact]
    public void AMovedObjectIsShownAtItsParentsMiddle()
    {
        root.LocalPosition = new Vector3(5, 0, 0);
        var panel = new SceneObject("panel") { Active = false, LocalPosition = new Vector3(1, 2, 3), LocalScale = new Vector3(2) };
        TransformUtil.setChildParent(root, panel, true);
        // The flag sets Active, and the panel's own position and scale are reset to zero and one.
        Assert.Equal((root, true, Vector3.Zero, Vector3.One), (panel.Parent, panel.Active, panel.LocalPosition, panel.LocalScale));
        // A null child must be accepted without an exception.
        TransformUtil.setChildParent(root, null, true);
    }

    [Fact]
    public void ComponentsAreAddedByName()
    {
        var child = new SceneObject("child", root);
        var start = root.Add<Marker>();
        using var log = new LogLines();
        var added = TransformUtil.addComponent(start, "child", typeof(Marker).FullName);
        Assert.Same(child.Get<Marker>(), added);
        Assert.Null(TransformUtil.addComponent(start, "child", "Nothing"));
        // The child is looked up before the class, so only the missing child is logged.
        Assert.Null(TransformUtil.addComponent(start, "none", "Marker"));
        Assert.Equal(["class Nothing not found.", "Root has no child named none"], log.Lines);
    }
}
