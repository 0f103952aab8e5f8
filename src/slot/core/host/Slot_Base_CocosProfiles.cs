using System.Globalization;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>
/// What the host's files say to slot games. Most ship with the program, and the copy that the host leaves is read over that one;
/// a file that cannot be read changes nothing.
/// </summary>
public sealed partial class Slot_Base_CocosProfiles
{
    const int MostSections = 200;

    static readonly Slot_Base_CocosProfiles ms_instance = new();

    Slot_Base_CocosProfiles() { }

    public static Slot_Base_CocosProfiles GetInstance() => ms_instance;

    static int EnteredGame => GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;

    /// <summary>What a slot scene needs from the start.</summary>
    public void ReadProfiles()
    {
        ReadSlotGameInfoNew2();
        ReadSlotUserDefault();
        ReadGameActivity();
    }

    /// <summary>The host's preferences: the sound settings keep theirs in the same file, so there is one store for all.</summary>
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

    /// <summary>Null for an empty text.</summary>
    public float[] StringToSzFloat(string str, float fCoe) =>
        Tools.splitStrToFloatArr(str, ",", false)?.Select(number => number / fCoe).ToArray();
    public int[] StringToSzInt(string str, int iCoe) => Tools.splitStrToIntArr(str, ",", false)?.Select(number => number / iCoe).ToArray();

    static string Downloaded(string name) => Slot_Base_ConfData.GetInstance().GetConfPath(name);

    /// <summary>False when the host has left no copy.</summary>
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

    /// <summary>The sections that are about a game, with its id.</summary>
    internal static IEnumerable<(int Game, string Section)> Games(ConfFileReader conf) =>
        from number in Enumerable.Range(0, MostSections)
        let section = number.ToString(CultureInfo.InvariantCulture)
        let game = conf.GetInt(section, "game_id", -1)
        where game != -1
        select (game, section);
}
