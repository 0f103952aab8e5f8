using System.Globalization;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>
/// The settings for slot games in the host's files. Most files also ship with the program. The packaged file is read first and then
/// the host's copy; a file that cannot be read changes nothing.
/// </summary>
public sealed partial class Slot_Base_CocosProfiles
{
    const int MostSections = 200;

    static readonly Slot_Base_CocosProfiles ms_instance = new();

    Slot_Base_CocosProfiles() { }

    public static Slot_Base_CocosProfiles GetInstance() => ms_instance;

    static int EnteredGame => GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;

    /// <summary>Reads all files that a slot scene needs at its start.</summary>
    public void ReadProfiles()
    {
        ReadSlotGameInfoNew2();
        ReadSlotUserDefault();
        ReadGameActivity();
    }

    /// <summary>The host's preferences. The sound settings are in the same file, so both use the same cache.</summary>
    public IReadOnlyDictionary<string, string> m_dicXml
    {
        get
        {
            ReadSlotUserDefault();
            return Slot_Base_ConfData.GetInstance().GetConfValues(Slot_Base_ConfData.UserDefault);
        }
    }

    public void ReadSlotUserDefault() => Slot_Base_ConfData.GetInstance().ReadUserDefault();
    public void WriteSlotUserDefault(string strKey, string strValue) => Slot_Base_ConfData.GetInstance().SaveUserDefault(strKey, strValue);
    public string GetSlotUserDefaultPath() => Slot_Base_ConfData.GetInstance().GetConfPath(Slot_Base_ConfData.UserDefault);

    /// <summary>Reads numbers from a text; null when the text is empty.</summary>
    public float[] StringToSzFloat(string str, float fCoe) =>
        Tools.splitStrToFloatArr(str, ",", false)?.Select(number => number / fCoe).ToArray();
    public int[] StringToSzInt(string str, int iCoe) => Tools.splitStrToIntArr(str, ",", false)?.Select(number => number / iCoe).ToArray();

    static string Downloaded(string name) => Slot_Base_ConfData.GetInstance().GetConfPath(name);

    /// <summary>Reads the packaged file and then the host's copy. False when there is no such copy.</summary>
    static bool ReadBoth(string name, Action<string, bool> analyse)
    {
        analyse(ProfileFile.Packaged(name, null), false);
        return ReadDownloaded(name, analyse);
    }

    static bool ReadDownloaded(string name, Action<string, bool> analyse)
    {
        var path = Downloaded(name);
        if (!File.Exists(path))
            return false;
        analyse(path, true);
        return true;
    }

    static ConfFileReader Read(string file, string path, bool isNet) => ProfileFile.Read(path, $"Null[{file}] IsNet[{isNet}] path[{path}]");

    /// <summary>The sections that belong to a game, each with the game's id.</summary>
    internal static IEnumerable<(int Game, string Section)> Games(ConfFileReader conf) =>
        from number in Enumerable.Range(0, MostSections)
        let section = number.ToString(CultureInfo.InvariantCulture)
        let game = conf.GetInt(section, "game_id", -1)
        where game != -1
        select (game, section);
}
