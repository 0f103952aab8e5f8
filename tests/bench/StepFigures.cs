using System.Numerics;

namespace Bench;

/// <summary>A busy scene without a window: 2,000 objects, 300 of them moved by tweens, and 100 dancing skeletons of 8 parts.</summary>
abstract class StepFigure : Figure, ILinks
{
    const string Dancer = """
        <skeleton name="dancer">
          <part name="body" sprite="a">
            <part name="head" sprite="a" at="0,60" />
            <part name="left" sprite="a" at="-40,30" />
            <part name="right" sprite="a" at="40,30" />
            <part name="leg" sprite="a" at="0,-60"><part name="foot" sprite="a" at="0,-40" /></part>
          </part>
          <part name="glow" sprite="a" additive="true" />
          <part name="shine" sprite="a" />
          <animation name="dance">
            <breathe path="body" /><swing path="head" /><swing path="left" strength="3" /><swing path="right" strength="-3" />
            <swing path="leg" /><twinkle path="glow" /><twinkle path="shine" delay="0.5" />
          </animation>
        </skeleton>
        """;

    readonly Sprite sprite = Sprite.Whole(new Texture(64, 64), "a");

    object ILinks.Find(string link) => sprite;

    protected abstract void Run();

    protected void Fill()
    {
        Loop.End();
        var data = SkeletonData.Read(NodeXml.Parse(Dancer), this);
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        for (var i = 0; i < 100; i++)
        {
            var panel = new SceneObject("Panel", canvas) { AnchoredPosition = new Vector2(i % 10 * 100 - 450, i / 10 * 60 - 270) };
            var dancer = panel.Add<Skeleton>();
            dancer.Data = data;
            dancer.Set("dance", true);
            for (var j = 1; j < 20; j++)
            {
                var picture = new SceneObject("Picture", panel).Add<Image>();
                picture.Sprite = sprite;
                if (j % 6 == 0)
                    Tween.LocalPosition(picture.Object, new Vector3(j, 50, 0), 0.7f).Swing();
            }
        }
    }

    public override string Measure()
    {
        Fill();
        var points = new Vector3[2000];
        return Cost.Compare(rounds =>
        {
            for (var i = 0; i < rounds; i++)
                Run();
        }, rounds =>
        {
            for (var i = 0; i < rounds; i++)
                for (var j = 0; j < points.Length; j++)
                    points[j] = Vector3.Lerp(points[j], new Vector3(i, j, 1), 0.01f);
        }, "moving 2,000 points");
    }
}

sealed class SceneStep : StepFigure
{
    public override string Name => "engine: step of 2,000 objects";
    protected override void Run() => Loop.Step(1 / 60f);
}

/// <summary>Includes the building of the draw list, because skeletons are posed only when they are drawn.</summary>
sealed class SceneStepDrawn : StepFigure
{
    readonly DrawList list = new();

    public override string Name => "engine: … and their picture as data";

    protected override void Run()
    {
        Loop.Step(1 / 60f);
        Drawing.Fill(list);
    }
}
