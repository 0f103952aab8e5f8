namespace Characters;

/// <summary>What the game's packs say about one character.</summary>
/// <param name="m_iUnlockExp">Only kept: the server's threshold is the one in force.</param>
/// <param name="m_vPos1">Its place beside the board.</param>
/// <param name="m_vPos2">Its place on the character panel.</param>
public sealed record WQ_ModelConfData(
    int m_iId, int m_iUnlockExp, string m_strName, string m_strInfo, Vector3 m_vPos1, Vector3 m_vPos2, string m_strNamePicName);

/// <summary>The characters that this build knows, in the order of their avatars.</summary>
public class WQ_ModelConf
{
    const int Sections = 20, Missing = -1;

    readonly OrderedDictionary<int, WQ_ModelConfData> m_dicData = [];

    public IReadOnlyList<int> GetListModelId() => m_dicData.Keys;
    public bool GetContainModel(int id) => m_dicData.ContainsKey(id);

    public string GetName(int id) => m_dicData.GetValueOrDefault(id)?.m_strName;
    public string GetIntro(int id) => m_dicData.GetValueOrDefault(id)?.m_strInfo;
    public string GetModelPanelModelNamePicName(int id) => m_dicData.GetValueOrDefault(id)?.m_strNamePicName;
    public Vector3 GetMainModelPos(int id) => m_dicData.GetValueOrDefault(id)?.m_vPos1 ?? default;
    public Vector3 GetModelPanelModelPos(int id) => m_dicData.GetValueOrDefault(id)?.m_vPos2 ?? default;

    /// <summary>Of two sections with one id the first counts.</summary>
    public void AnalyConfData(string text, int language)
    {
        var reader = new ConfFileReader();
        reader.LoadStr(text);
        foreach (var section in Enumerable.Range(0, Sections).Select(number => $"{number}"))
        {
            var id = reader.GetInt(section, "Id", Missing);
            if (id == Missing)
                continue;
            m_dicData.TryAdd(id, new WQ_ModelConfData(
                id,
                reader.GetInt(section, "UnlockExp", Missing),
                reader.GetString(section, $"Name_{language}", null),
                reader.GetString(section, $"Info_{language}", null)?.Replace("\\n", "\n").Replace(' ', '\u00A0'),
                ChangeStrToVector3(reader.GetString(section, "Pos1", "")),
                ChangeStrToVector3(reader.GetString(section, "Pos2", "")),
                reader.GetString(section, "NamePicName", null)));
        }
    }

    /// <summary>Three whole numbers between commas; anything else is the origin.</summary>
    static Vector3 ChangeStrToVector3(string text) =>
        text.Split(',') is [var a, var b, var c] && int.TryParse(a, out var x) && int.TryParse(b, out var y) && int.TryParse(c, out var z)
            ? new Vector3(x, y, z)
            : default;
}
