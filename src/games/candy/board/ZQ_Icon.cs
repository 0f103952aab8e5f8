namespace Game_Logic.Zestorine.Scripts.UI;

/// <summary>A sweet, a lollipop or a bonbon, whose size follows its multiplier.</summary>
public class ZQ_Icon : CascadeIcon
{
    public enum EBonusType { NONE, SMALL, MEDIUM, LARGE }

    public EBonusType m_eBnousType { get; private set; }

    /// <summary>The game's font draws this character as its times sign.</summary>
    protected override string TimesSign => "*";

    public override void SetImg(int iIconId, int iMultiple)
    {
        m_eBnousType = iIconId == Scatter ? EBonusType.NONE : SizeOf(iMultiple);
        var suffix = m_eBnousType switch { EBonusType.MEDIUM => "_1", EBonusType.LARGE => "_2", _ => "" };
        if (!TryShow($"zq_icon_{iIconId}{suffix}"))
            Log.Error($"ErrorIconId----------{iIconId}");
    }

    /// <summary>What an exploded bonbon leaves.</summary>
    public void SetDanKeng() => TryShow("zq_icon_explosion");

    static EBonusType SizeOf(int multiplier) => multiplier switch
    {
        < 1 => EBonusType.NONE,
        <= (int)ZQ_BonusMultipleMax.ZQ_SMALL => EBonusType.SMALL,
        <= (int)ZQ_BonusMultipleMax.ZQ_MEDIUM => EBonusType.MEDIUM,
        _ => EBonusType.LARGE,
    };
}
