using Engine.Desktop;
using ProjectBase.Common.Global;
using Slot_Base;

namespace Bench;

/// <summary>One frame of 200 objects with five timers each, against counting the same times down.</summary>
sealed class TimersFigure : Figure
{
    const int Objects = 200;

    static readonly float[] intervals = [0.01f, 0.05f, 0.1f, 0.5f, 1];

    public override string Name => "ui kit: a frame of 200 objects with timers";

    public override string Measure()
    {
        Loop.End();
        long calls = 0;
        for (var i = 0; i < Objects; i++)
        {
            var o = new SceneObject("clock");
            o.InitTimer_CallBack((_, _) => calls++);
            for (var id = 0; id < intervals.Length; id++)
                o.SetTimer(id, intervals[id], 0);
        }
        var left = Enumerable.Range(0, Objects).SelectMany(_ => intervals).ToArray();
        var result = Cost.Compare(
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                    Loop.Step(1 / 60f);
            },
            rounds =>
            {
                for (var round = 0; round < rounds; round++)
                    for (var i = 0; i < left.Length; i++)
                        for (left[i] -= 1 / 60f; left[i] <= 0; calls++)
                            left[i] += intervals[i % intervals.Length];
            }, "counting down");
        Loop.End();
        return result;
    }
}

/// <summary>All sheets and pictures that the host leaves for the slot panels, against decoding their pictures.</summary>
sealed class SheetsFigure : Figure
{
    public override string Name => "ui kit: loading the host's sheets";

    public override string Measure()
    {
        App.PackagedFolder = Path.GetFullPath("out/content/program");
        Platform.Pictures = new SkiaPictures();
        GDUtil.init();
        Slot_Base_UseCocos.GetCocosRes(0);
        var files = new[] { "lobby", "lobby/word0", "slot_common_res", "slot_common_res/word0", "kj_common_res", "slot_pwxr_res" }
            .SelectMany(folder => Directory.GetFiles(Path.Combine(App.PackagedFolder, folder), "*.png"))
            .Where(file => !file.Contains("brk_tx"))
                .Append(Path.Combine(App.PackagedFolder, "apk_base_res/apk_res0/QV_shop_bg.jpg"))
                .ToArray();
        return Cost.Compare(
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                {
                    UISpriteFrame.Clear();
                    Slot_Base_UseCocos.GetCocosRes(0);
                }
            },
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                    foreach (var file in files)
                        Platform.Pictures.Read(File.ReadAllBytes(file));
            }, "decoding their pictures");
    }
}

/// <summary>A text of 2,000 letters cut to the width of a name plate, against measuring it once.</summary>
sealed class CutFigure : Figure
{
    public override string Name => "ui kit: cutting a long text to a width";

    public override string Measure()
    {
        Platform.Glyphs = new SkiaGlyphs();
        var label = new SceneObject("label").Add<Text>();
        var text = string.Concat(Enumerable.Repeat("The lucky one of Game Hall 赢了很多 ", 60));
        float sum = 0;
        return Cost.Compare(
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                {
                    var cut = text;
                    TextUtil.CutStrWidth(label, ref cut, 300);
                }
            },
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                {
                    label.Text = "";
                    label.Text = text;
                    sum += label.PreferredWidth;
                }
            }, "measuring it once");
    }
}
