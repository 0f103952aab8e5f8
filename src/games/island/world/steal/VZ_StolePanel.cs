/*
 * Directs the display of a raid and hands the details to the cards and sites. ShowUI with a
 * VZ_PlayerNode fills in the victim and brings back the shovels, while the two position methods
 * place the sites, the result and the loot's destination. A tap on a site does not come through
 * here: StoleTarget is called with the outcome of a dig, and StoleResult finally swaps the
 * victim's card for the totals.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The steal raid: the victim's card, a shovel for each dig that is left, four sites to choose from, and the result.</summary>
public sealed class VZ_StolePanel : BasePanel
{
    const float ResultTime = 2;

    static readonly Vector3 resultBesideCat = new(-100, 0, 0);

    public Image[] imageShovel;
    public VZ_StolePlayer stolePlayer;
    public VZ_StoleTarget[] stoleTarget;
    public VZ_StoleResult stoleResult;

    public VZ_StolePlayer GetStolePlayer() => stolePlayer;

    protected override void OnCreate() => SlotUi.Show(false, stoleResult);

    protected override void OnStart() => ShowUI(false, 0, null);

    public override void ShowUI(bool value, int depth, object objEx)
    {
        // With any other argument, null included, the cards and shovels keep their state.
        if (value && objEx is VZ_PlayerNode player)
        {
            stolePlayer.SetUserIcon(player.iFriendUserID, player.szFriendImgUrl, player.iFriendShowID);
            stolePlayer.SetNickName(player.szFriendNickName);
            stolePlayer.SetMoneyAndHammer(player.iFriendBonusGrandValue, player.iFriendHammer);
            SlotUi.Show(true, stolePlayer);
            SlotUi.Show(false, stoleResult);
            SlotUi.Show(true, imageShovel);
        }
        base.ShowUI(value, depth, objEx);
    }

    public void SetStolePosition(Vector3[] vecStolePos)
    {
        // The array needs a point for each site, in the same order, since the index also becomes
        // the number that the site posts when tapped.
        for (var i = 0; i < stoleTarget.Length; i++)
        {
            if (!BuildView.ToPanel(vecStolePos[i], this, out var place))
                continue;
            stoleTarget[i].SetTarget(i);
            stoleTarget[i].Object.LocalPosition = place;
        }
    }

    public void SetStoleCatPosition(Vector3 vecStoleCatPos)
    {
        if (!BuildView.ToPanel(vecStoleCatPos, this, out var place))
            return;
        stoleResult.Object.LocalPosition = place + resultBesideCat;
        foreach (var site in stoleTarget)
            site.SetStoleCatPosition(place);
    }

    /// <param name="iStealNum">Which dig this is, from 1.</param>
    public void StoleTarget(int iTarget, int iStealNum, int iStealHammer, long iStealMoney)
    {
        stoleTarget[iTarget].StoleTarget(iStealNum, iStealHammer, iStealMoney);
        // With three shovels, dig 1 leaves the first two on show and dig 3 leaves none.
        var digsLeft = imageShovel.Length - iStealNum;
        for (var i = 0; i < imageShovel.Length; i++)
            SlotUi.Show(i < digsLeft, imageShovel[i]);
        if (digsLeft > 0)
            return;
        // The site just dug already has its dig number from the call above, so it ignores this and
        // its dig plays on.
        foreach (var site in stoleTarget)
            site.SetTargetActive(false);
    }

    public void StoleResult()
    {
        stoleResult.SetMoneyAndHammer(Player.iStealMoney, Player.iStealHammer);
        stoleResult.SetStoleLeave(ResultTime);
        SlotUi.Show(true, stoleResult);
        SlotUi.Show(false, stolePlayer);
        PlaySound("ui_end");
    }
}
