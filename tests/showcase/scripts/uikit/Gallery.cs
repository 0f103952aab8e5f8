using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Showcase;

/// <summary>The widgets and helpers that all games share, two or three to a page. The page stays open when the scene begins anew.</summary>
public sealed class Gallery : Script
{
    static int opened;

    public List<Toggle> Tabs;
    public List<SceneObject> Pages;

    DirectoryInfo files;

    protected override void OnCreate()
    {
        GDUtil.init();
        GDUtil.globalParams.m_iLanguageType = 1;
        // Downloads begin afresh with each visit.
        files = Directory.CreateTempSubdirectory("gallery-");
        App.DataFolder = files.FullName;
        Tools.SetCacheResPath(files.FullName + "/");
        Tabs[opened].IsOn = true;
    }

    protected override void OnDestroy()
    {
        UISpriteFrame.Clear();
        UISpriteAtlas.Clear();
        files.Delete(true);
    }

    /// <summary>The click sound of every button in this scene.</summary>
    public void Click() => SoundItems.Current.Play("click");

    void Open()
    {
        opened = Math.Max(0, Tabs.FindIndex(tab => tab.IsOn));
        for (var i = 0; i < Pages.Count; i++)
            Pages[i].Active = i == opened;
    }
}
