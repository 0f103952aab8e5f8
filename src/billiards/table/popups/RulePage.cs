using System.Numerics;
using MobrixBase.AssetLoad;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>One game's rules: titles and texts in turn, one below the other in a scroll view.</summary>
sealed class RulePage
{
    const float TopMargin = 10, Gap = 20;

    readonly Text[] blocks;

    public RulePage(SceneObject page, SceneObject tab, [ContentName("asset")] string rules, string[] blockNames)
    {
        View = page.Get<ScrollView>();
        Tab = tab.GetOrAdd<BLD_Toggle_Ex>();
        blocks = [.. blockNames.Select(name => View.Content.Child(name).Get<Text>())];
        if (AssetUtil.GetAsset(BLD_Define.SceneAssets, rules) is TextAsset text)
            Fill(text);
    }

    public ScrollView View { get; }
    public BLD_Toggle_Ex Tab { get; }

    /// <summary>Gives each block the height of its text.</summary>
    public void Arrange()
    {
        var y = -TopMargin - blocks[0].Object.Size.Y;
        foreach (var block in blocks.Skip(1))
        {
            var height = block.PreferredHeight + Gap;
            block.Object.LocalPosition = block.Object.LocalPosition with { Y = y };
            block.Object.Size = block.Object.Size with { Y = height };
            y -= height;
        }
        View.Content.Size = View.Content.Size with { Y = -y };
    }

    /// <param name="position">1 is the top.</param>
    public void ScrollTo(float position)
    {
        var hidden = Math.Max(0, View.Content.Size.Y - View.Object.Size.Y);
        View.Content.AnchoredPosition = new Vector2(0, hidden * Math.Clamp(1 - position, 0, 1));
    }

    /// <summary>What the rules leave out keeps the template's text.</summary>
    void Fill(TextAsset rules)
    {
        var conf = new ConfFileReader();
        conf.LoadStr(rules.Text);
        var section = $"rule_{GDUtil.globalParams.m_iLanguageType}";
        for (var i = 0; i < blocks.Length; i++)
        {
            var key = (i % 2 == 0 ? "title_" : "text_") + (i / 2 + 1);
            if (conf.GetString(section, key, "") is not "" and var text)
                blocks[i].Text = TableUi.WithLineBreaks(text);
        }
    }
}
