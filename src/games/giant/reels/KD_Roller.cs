namespace Giant;

/// <summary>A reel whose top row is hidden, except on the middle reel, where it is the bag cell.</summary>
public class KD_Roller : LineRoller
{
    static KD_PlayerNode Player => KD_PlayerNode.Current;

    public override void InitRoller(int iColOrder)
    {
        base.InitRoller(iColOrder);
        m_szColIcon.CopyTo(Player.m_szAllIcon, iColOrder * KD_PlayerNode.IconsPerReel);
    }

    /// <summary>A bag comes in closed; an open one covers its cell.</summary>
    public override void SetResultIcon(LineIcon icon, int iIndex)
    {
        base.SetResultIcon(icon, iIndex);
        if (!IsOnBoard(iIndex) || (iIndex == BagCell && Player.IsBagOpen))
            icon.Object.Active = false;
        else if (iIndex == BagCell && Player.m_iGetSilkId != NoBag)
            icon.SetIcon((int)IconId.Silk);
    }
}
