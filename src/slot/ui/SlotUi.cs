using MobrixCommon.MsgIntercept;
using static S_GameDefine;

namespace Slot_Base;

/// <summary>The scene's data, texts, sounds and loaded objects, which nearly all slot panels use.</summary>
public static class SlotUi
{
    /// <summary>The centre of the screen in the world, at the depth of the canvases.</summary>
    public static readonly Vector3 ScreenCentre = new(0, 0, 100);

    public static S_PlayerNode Player => GDUtil.MyPlay<S_PlayerNode>();
    public static S_TableItem Table => GDUtil.TableItem<S_TableItem>();
    public static int GameId => SlotReport.GameId;
    public static SoundFactory_Sonavex Sounds => SoundFactory_Sonavex.GetInstance();

    /// <summary>Whether the screen is in landscape. A square screen counts as portrait.</summary>
    public static bool IsWide => Screen.Width > Screen.Height;

    public static string BaseText(S_GameText key) => GlobeText.GetBaseGameText(key.ToString(), "");

    /// <summary>Writes all digits of an amount, with separators.</summary>
    public static string Money(long amount) => Tools.GetMonyString(amount, 1, false);

    public static void PlayClick() => PlaySound(S_SoundClip.slot_base_btn_info);

    public static void Post(string message, object content = null) => InsideMsgUtil.SendInsideMsg(message, content);

    /// <summary>Sends a message to the command that handles purchases.</summary>
    public static void PostToHttp(string message, object content) =>
        InsideMsgUtil.SendInsideMsg(message, content, GDUtil.globalParams.m_strHttpKey);

    /// <summary>Shows or hides the objects of these components; absent ones are skipped.</summary>
    public static void Show(bool shown, params ReadOnlySpan<Component> components)
    {
        foreach (var component in components)
            if (component != null)
                component.Object.Active = shown;
    }

    /// <summary>Shows an effect and starts it from the beginning, even if it is already shown.</summary>
    public static void Replay(this SceneObject effect)
    {
        effect.Active = false;
        effect.Active = true;
    }

    /// <summary>Sets the image to a sprite of the host's sprite sheets, at its native size.</summary>
    public static void SetHostSprite(Image image, [ContentName("sprite")] string sprite) => UISpriteFrame.SetSprite(sprite, image, true);

    public static void Place(SceneObject o, Vector2 at, float scale)
    {
        o.LocalPosition = new Vector3(at, 0);
        o.LocalScale = new Vector3(scale);
    }

    /// <summary>
    /// Puts a loaded object at the parent's origin and leaves it shown or hidden. Null, with an error in the log, when it was not
    /// loaded.
    /// </summary>
    public static T Attach<T>([ContentName("asset")] string asset, SceneObject parent) where T : Component
    {
        var loaded = SlotAssets.Find(asset);
        var component = loaded == null ? null : loaded.Get<T>();
        if (component == null)
        {
            Log.Error($"No loaded object {asset} has a {typeof(T).Name}");
            return null;
        }
        component.Object.SetParent(parent, false);
        component.Object.LocalRotation = Quaternion.Identity;
        Place(component.Object, Vector2.Zero, 1);
        return component;
    }

    /// <summary>Shows the skeleton and plays the animation from the set-up pose.</summary>
    public static SkeletonEntry Restart(Skeleton skeleton, [ContentName("animation")] string animation, bool loops = false)
    {
        skeleton.Object.Active = true;
        ResetPose(skeleton);
        return skeleton.Set(animation, loops);
    }

    public static void ResetPose(Skeleton skeleton) => RigmoTool.GetInstance().StopPlayRigmo(skeleton);

    /// <summary>Selects the skin for the current language. Skeletons with words on them have one for each language.</summary>
    public static void UseLanguageSkin(Skeleton skeleton) => skeleton.Skin = $"language_{GDUtil.globalParams.m_iLanguageType}";

    /// <summary>The amount that a counter shows after the elapsed part of its time.</summary>
    public static long Rolled(long amount, float elapsed, float length) => (long)(amount * elapsed / length);
}
