/*
 * Runs random changes on a scene tree, also from within the hooks that those changes set off, and
 * checks that each script still gets its hooks in balance. Change picks two live objects and Do
 * applies one of nine actions to them; the hooks of Leaf call React, which may call Change again.
 * After each outer change Check compares all leaves, destroyed ones included, with the state of
 * the tree.
 */
namespace Engine.Tests;

/// <summary>Hooks that move, hide, copy and destroy whatever they find, themselves included.</summary>
public class TreeStormTests : EngineTest
{
    public sealed class Leaf : Script
    {
        [Runtime] public static Action React;
        /// <summary>
        /// Shown goes up and down and so must be 0 or 1. A copy has to start from zero, or its Born
        /// would reach 2.
        /// </summary>
        [Runtime] public int Born, Shown, Dead;

        protected override void OnCreate() => Hear(ref Born, 1);
        protected override void OnShow() => Hear(ref Shown, 1);
        protected override void OnHide() => Hear(ref Shown, -1);
        protected override void OnDestroy() => Hear(ref Dead, 1);
        protected override void OnFrame()
        {
            // A script that was hidden or destroyed earlier in the same frame must not get its
            // frame hook.
            Assert.True(IsActive);
            React();
        }

        static void Hear(ref int count, int by)
        {
            // Counted before React, which may hide or destroy this very leaf.
            count += by;
            React();
        }
    }

    [Fact]
    public void HooksRunInOrderWhateverTheyDoToTheTree()
    {
        for (var seed = 0; seed < 500; seed++)
        {
            // The seed makes a failure repeatable; the message names it together with the number
            // of the change.
            var random = new Random(seed);
            var depth = 0;
            List<Leaf> leaves = [];
            Leaf.React = () => { if (random.Next(6) == 0) Change(); };
            for (var i = 0; i < 60; i++)
            {
                Change();
                if (random.Next(4) == 0)
                    Frames();
                leaves.ForEach(leaf => Check(leaf, $"seed {seed}, change {i}, {leaf.Object.Name}"));
            }
            // Quiet from here on, so that the hooks of the teardown do not build new objects.
            Leaf.React = () => { };
            Loop.End();

            void Change()
            {
                var one = Any();
                var other = Any();
                // Stops the recursion at four nested changes, since each change can set off hooks
                // that ask for more.
                if (++depth <= 4)
                    Do(random.Next(9), one, other);
                depth--;
            }

            void Do(int what, SceneObject one, SceneObject other)
            {
                // An empty tree gets a new object whatever was drawn. The leaf joins the list only
                // when Add returns, so its first hooks cannot pick it.
                if (one == null || (what == 0 && leaves.Count(leaf => leaf != null) < 12))
                    leaves.Add(new SceneObject($"{leaves.Count}", other).Add<Leaf>());
                else if (what is 1 or 2)
                    one.Active = !one.Active;
                else if (what == 3 && one.Get<Leaf>() is { } leaf)
                    leaf.Enabled = !leaf.Enabled;
                else if (what == 4 && !IsIn(other, one))
                    one.SetParent(random.Next(4) == 0 ? null : other, random.Next(2) == 0);
                else if (what == 5)
                    one.DestroyNow();
                else if (what == 6)
                    one.Destroy();
                else if (what == 7 && one.Get<Leaf>() is { } gone)
                    gone.DestroyNow();
                else if (what == 8 && leaves.Count(leaf => leaf != null) < 12)
                    leaves.AddRange(one.Copy(other).GetAllBelow<Leaf>(true));
            }

            SceneObject Any() =>
                leaves.FindAll(leaf => leaf != null) is { Count: > 0 } alive ? alive[random.Next(alive.Count)].Object : null;
        }
        Assert.Empty(Logged);
    }

    /// <summary>
    /// Climbs from o to the root. An object counts as inside itself.
    /// </summary>
    static bool IsIn(SceneObject o, SceneObject tree) => o != null && (o == tree || IsIn(o.Parent, tree));

    static void Check(Leaf leaf, string where)
    {
        var o = leaf.Object;
        // A destroyed leaf equals null, but its fields can still be read.
        var isGone = leaf == null;
        var isShown = !isGone && leaf.Enabled && o.ActiveInTree;
        Assert.True(leaf.IsActive == isShown && leaf.Shown == (isShown ? 1 : 0), where + ": shown");
        // A leaf that is destroyed before it was ever created gets no destroy hook either, so Dead
        // must equal Born.
        Assert.True(leaf.Born <= 1 && leaf.Dead == (isGone ? leaf.Born : 0), where + ": created and destroyed");
        Assert.True(o.ActiveInTree == (o != null && o.Active && (o.Parent == null || o.Parent.ActiveInTree)), where + ": active");
        Assert.True(o == null || (o.Parent is { } parent ? parent.Children : Scenes.Top).Contains(o), where + ": place in the tree");
    }
}
