using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Shows the games that the new level unlocks. Each has a lock on it, which then opens.</summary>
public partial class Slot_Base_Eff_LevelUp
{
    const int MostIcons = 3;
    const string GamePicture = "Slot_lobby_room_";
    static readonly Color covered = Color.Black.WithAlpha(0.86f);
    static readonly int[] flagOrder = [1, 2, 3, 4, 0];
    static readonly (string Child, string Animation)[] iconLayers =
        [("Spi_Suo", "suo"), ("Spi_JieSuoSg", "jiesuo_sg"), ("Spi_JieSuoDown", "jiesuo_down")];

    static Slot_Base_CocosProfiles Profiles => Slot_Base_CocosProfiles.GetInstance();

    /// <summary>The ids of the unlocked games. Games with a badge come first.</summary>
    public List<int> GetLevelUpGameId()
    {
        var unlocked = Profiles.m_dicSubGameData.Values
            .Where(game => game.m_iLvlimit == m_iLevel && UISpriteFrame.HasSprite(GamePicture + game.m_iGameId));
        return [.. flagOrder.SelectMany(flag => unlocked.Where(game => game.m_iGameFlag == flag)).Select(game => game.m_iGameId)];
    }

    public bool IsOpenGameFlag(int iId) => Profiles.GetSubGameData(iId) is { m_iGameFlag: not 0 };

    public void SetGameFlagSprite(Image image, int iGameId) =>
        SetHostSprite(image, GetGameFlagString(Profiles.GetSubGameData(iGameId).m_iGameFlag));

    public string GetGameFlagString(int iGameFlag) =>
        "Slot_lobby_icon_" + iGameFlag switch { 1 => "new", 2 => "beta", 3 => "hot", 4 => "event", _ => "" };

    IEnumerator<Wait> PlayGameIconAppear()
    {
        var games = GetLevelUpGameId();
        var count = Math.Min(games.Count, MostIcons);
        if (count == 0)
        {
            Show(true, m_imgWordMax);
            yield break;
        }
        var step = count == 2 ? 200 : 195;
        for (var i = 0; i < count; i++)
        {
            ShowIcon(games[i], step * (i - (count - 1) / 2f));
            yield return Wait.Seconds(0.1f);
        }
        yield return Wait.Seconds(0.2f);
        foreach (var icon in ShownIcons())
            Unlock(icon);
        yield return Wait.Seconds(0.25f);
        PlaySound(S_GameDefine.S_SoundClip.slot_base_levelup_lockup);
    }

    void ShowIcon(int game, float x)
    {
        var icon = ScenodePoolContain.GetInstance().CreatePoolObject<CanvasGroup>(m_objGameIcon, m_objGameIcon.Position).Object;
        icon.LocalPosition = new Vector3(x, 0, 0);
        var picture = icon.Child("Icon").Get<Image>();
        UISpriteFrame.SetSprite(GamePicture + game, picture, false);
        PopIn(icon, picture, 0.5f, (1.02f, 0.1f), (1.1f, 0.1f), (0.98f, 0.167f), (1, 0.2f));

        var flag = icon.Child("Icon_Flag").Get<Image>();
        Show(IsOpenGameFlag(game), flag);
        if (IsOpenGameFlag(game))
            SetGameFlagSprite(flag, game);
        foreach (var (child, animation) in iconLayers)
            Restart(icon.Child(child).Get<Skeleton>(), animation, true);
    }

    static void Unlock(SceneObject icon)
    {
        var mask = icon.Child("Mask").Get<Image>();
        icon.Child("Spi_Suo").Get<Skeleton>().Set("jiesuo_eff").Event = (_, _) => Tween.Alpha(mask, 0, FadeSeconds).With(Ease.Linear);
    }

    static void HideIcon(SceneObject icon)
    {
        icon.Child("Icon").Active = false;
        icon.Child("ImgWordName").Active = false;
        foreach (var (child, _) in iconLayers)
        {
            var layer = icon.Child(child).Get<Skeleton>();
            ResetPose(layer);
            Show(false, layer);
        }
        Cover(icon);
        icon.Active = false;
    }

    static void Cover(SceneObject icon)
    {
        var mask = icon.Child("Mask");
        Tween.Stop(mask);
        mask.Get<Image>().Color = covered;
        mask.Active = true;
    }

    IEnumerable<SceneObject> ShownIcons() =>
        (ScenodePoolContain.GetInstance().GetList<CanvasGroup>(m_objGameIcon) ?? []).Select(copy => copy.Object).Where(icon => icon.Active);
}
