namespace Thunder;

public class Torvax_PlayerNode : OrbPlayerNode;

public class Torvax_TableItem : CascadeTableItem;

public class Torvax_GlobalParams : Slot_Active_GlobalParams
{
    /// <summary>The <see cref="ActCoinStep"/> that was reached last, for the crash report.</summary>
    public static int ms_iExceptionTag_ActCoin;
}
