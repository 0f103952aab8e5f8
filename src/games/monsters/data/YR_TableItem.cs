namespace PelmaRosk;

/// <summary>The board's measures, the game's timing, and the boards that are shown between the server's.</summary>
public class YR_TableItem : Slot_Active_TableItem
{
    public const int ms_pMonstersCount = MonsterCount, ms_iMinLine = Cluster.SmallestSize;
    public const int ms_iMaxIconColumn = Columns, ms_iMaxIconRow = Rows, ms_iMaxColumn = Columns, ms_iMaxItemCount = CellCount;

    /// <summary>Seconds between two waves of the board's shaking, and from a cluster's highlight to its attack.</summary>
    public static float shake = 0.1f, flicker = 0.4f;

    /// <summary>Seconds in which the jackpot's base rolls up.</summary>
    public static float baseWin = 1;

    /// <summary>Seconds from a raid to its monsters, and for which a damage number stays.</summary>
    public static float ms_fMonsterRefText = 1.5f, ms_fMonsterHpShow = 1.5f;

    // Only the developers' speed panel reads these.
    public static float startFill = 0.2f, startRoller = 0.01f, startIconInterval;
    public static float icon, roller = 0.1f, oldFill = 0.1f, newFill = 0.1f;
    public static float mainLink = 1, ReplaceInterval = 1, ellTimeAdd = 0.1f, iconInterval = 0.1f;
    public static float freeicon = 0.2f, freeroller = 0.1f, freeoldFill = 0.1f, freenewFill = 0.1f;
    public static float freeLink = 1, freeReplaceInterval = 1, freeellTimeAdd = 0.1f, freeiconInterval = 0.1f;
    public static float m_fAttackEff = 1, goldFly = 1.5f, goldWin = 1;
    public static float ms_fFreeClose = 3, ms_fMonsterTextShow = 1, ms_fFreeNumAdd = 2;

    /// <summary>A board without a cluster; the caller may keep and change it.</summary>
    public static int[] GetRandomResult() => PresetBoards.At(Chance.Int(0, PresetBoards.Count));
}
