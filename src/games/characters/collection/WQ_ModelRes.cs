namespace Characters;

/// <summary>
/// Fetches the characters' packs, remembers which are on this device, and finds each character's pictures among the loaded assets.
/// </summary>
public class WQ_ModelRes
{
    public const string Config = "WQ_AssetBundlesPath_Model";

    const string DownloadedKey = "WQ_DownLoadSuc_ModelId";

    readonly WQ_DownLoadModel m_downLoad = new();
    readonly WQ_LoadModelMemory m_loadMemory = new();
    readonly Dictionary<(int Character, int Symbol), Skeleton> m_dicModelSymbol = [];

    public static string TagOf(int id) => $"qw_model_{id}";

    /// <summary>The characters whose packs were downloaded, in that order.</summary>
    public static List<int> GetDownLoadSucModelTag()
    {
        var ids = Prefs.GetText(DownloadedKey).Split(',').Select(part => int.TryParse(part, out var id) ? id : 0);
        return [.. ids.Where(id => id > BuiltInCharacter).Distinct()];
    }

    public static bool GetIsDownLoadModel(int id) => id == BuiltInCharacter || GetDownLoadSucModelTag().Contains(id);

    /// <summary>Once for each character: a pack that is named twice would be loaded twice.</summary>
    public static void SaveDownLoadSucModelId(int id)
    {
        Prefs.SetText(DownloadedKey, string.Join(',', GetDownLoadSucModelTag().Append(id).Distinct()));
        Prefs.Save();
    }

    public static Texture GetModelPanelAvataPic(int id) => SlotAssets.Optional<Texture>($"qw_model_icon_{id}");
    public static Texture GetModelPanelPic(int id) => SlotAssets.Optional<Texture>($"qw_model_icon_full_{id}");
    public static Texture GetTranlPanelPic(int id) => SlotAssets.Optional<Texture>($"qw_trans_renwu_{id}");
    public static Texture GetYouWinPic(int id) => SlotAssets.Optional<Texture>($"qw_youwin_pic_{id}");

    /// <summary>The animated figure; null while its pack is not loaded.</summary>
    public static SceneObject GetModel(int id) => SlotAssets.Optional<SceneObject>($"WQ_Eff_Model_{id}");

    public static SceneObject GetGameBg(int id, int gameType) =>
        OwnOrBuiltIn(gameType == MainGame ? "WQ_Eff_MainBg_" : "WQ_Eff_FreeBg_", id);

    public static SceneObject GetGameBgRigmo(int id, int gameType) =>
        OwnOrBuiltIn(gameType == MainGame ? "WQ_Eff_MainBgRigmo_" : "WQ_Eff_FreeBgRigmo_", id);

    /// <summary>Without a picture the image stays as it is.</summary>
    public static void ShowPicture(RawImage image, Texture picture)
    {
        if (picture == null)
            return;
        image.Texture = picture;
        image.Object.Active = true;
    }

    public Skeleton GetSymbolRigmo(int id, int symbol)
    {
        if (!m_dicModelSymbol.TryGetValue((id, symbol), out var template))
            m_dicModelSymbol[(id, symbol)] = template = OwnOrBuiltIn($"WQ_Eff_Symbol_{symbol}_", id).Get<Skeleton>();
        return template;
    }

    /// <summary>The character whose pack is being downloaded or loaded; 0 for none. Nothing else may be started meanwhile.</summary>
    public int GetDownLoadState() => m_downLoad.GetDownId() != 0 ? m_downLoad.GetDownId() : m_loadMemory.GetDownId();

    public void DownLoad(int id, DownLoadCall callback) => m_downLoad.DownLoad(id, callback);
    public void LoadModelMemory(int id, DownLoadCall callback) => m_loadMemory.LoadToMemory(id, callback);

    static SceneObject OwnOrBuiltIn(string name, int id)
    {
        var own = SlotAssets.Optional<SceneObject>($"{name}{id}");
        return own != null ? own : SlotAssets.Optional<SceneObject>($"{name}{BuiltInCharacter}");
    }
}
