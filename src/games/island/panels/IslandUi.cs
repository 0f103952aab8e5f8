namespace GameLogic.Corvessa;

/// <summary>What nearly every view of the island game needs.</summary>
static class IslandUi
{
    /// <summary>The asset type under which the scene registers all its packs.</summary>
    public const int GameAssets = 2;

    /// <summary>Money text formats: all digits without groups, abbreviated, all digits in groups of three.</summary>
    public const int PlainDigits = -1, Abbreviated = 0, FullDigits = 1;

    public static VZ_PlayerNode Player => GDUtil.MyPlay<VZ_PlayerNode>();
    public static VZ_TableItem Table => GDUtil.TableItem<VZ_TableItem>();
    public static VZ_GlobalParams Globals => (VZ_GlobalParams)GDUtil.globalParams;
    public static SoundFactory Sounds => SoundFactory.GetInstance();
    public static ScenodePoolContain Pool => ScenodePoolContain.GetInstance();

    /// <summary>True when the last island is finished. From then on the player collects stars instead of hammers.</summary>
    public static bool AllIslandsBuilt => Player.iMapID > VZ_MapProfiles.MAX_MAP_NUM;

    public static void Post(string message, object content = null) => InsideMsgUtil.SendInsideMsg(message, content);

    public static void PlaySound([ContentName("sound")] string name) => Sounds.PlayEffectSound(name);

    public static string MoneyText(long amount, int format = FullDigits) => Tools.GetMonyString(amount, format, false);

    /// <summary>A pooled or new copy of the template, shown at the parent's origin. Its scripts wake there.</summary>
    public static SceneObject TakeFromPool([ContentName("asset")] string name, SceneObject parent) =>
        Place(Pool.GetScenode(GameAssets, name, true), name, parent);

    /// <summary>The same for a hidden template in the scene; the copy is shown beside it.</summary>
    public static SceneObject TakeBeside(SceneObject template) =>
        Place(Pool.GetScenode(template.Name, template, true), template.Name, template.Parent);

    /// <summary>Shows the object at the parent's origin. Its name is the key under which it returns to the pool.</summary>
    static SceneObject Place(SceneObject taken, string name, SceneObject parent)
    {
        taken.Name = name;
        taken.SetParent(parent, false);
        taken.LocalPosition = Vector3.Zero;
        taken.LocalRotation = Quaternion.Identity;
        taken.LocalScale = Vector3.One;
        taken.Active = true;
        return taken;
    }

    public static void ReturnToPool(SceneObject taken) => Pool.ReturnScenode(taken.Name, taken, true);

    /// <summary>Calls once after some time, unless the object is destroyed before. A new call replaces a waiting one.</summary>
    public static void CallLater(this SceneObject owner, float seconds, Action call) =>
        owner.GetOrAdd<DelayFunc>().SetCallBack(call, seconds);

    /// <summary>Rolls the label up to the value when asked to and it is below; else shows the value at once.</summary>
    public static void RollOrSet(this UIDigitalScroll label, long value, int format, bool rolls)
    {
        if (rolls && label.GetNum() < value)
            label.AddNum(value - label.GetNum(), format);
        else
            label.SetNum(value, format);
    }

    /// <summary>Another player's name without rich-text tags, cut to a width in the label's font.</summary>
    public static string FitName(Text label, string nickName, float width)
    {
        var name = BulletinText.WithoutTags(nickName);
        TextUtil.CutStrWidth(label, ref name, width);
        return name;
    }
}
