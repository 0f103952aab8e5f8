using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Sample;

public class LB_GlobalParams : FactoryGlobalParams;

public class LB_TableItem : FactoryTableItem;

public class LB_PlayerNode : FactoryPlayerNode
{
    /// <summary>The lobby's own value. It hides the field of the same name in the base record.</summary>
    public new int iRemainReliefTimes;

    public int iLoginFlagOne, iLoginFlagTwo, iLoginFlagFour;
    public string szWhatsappID, szUserRemark;

    public override void SyncData(string strSceneName)
    {
        base.SyncData(strSceneName);
        if (strSceneName != nameof(GameDefine.GameScene.SampleLogin))
            return;
        var login = GDUtil.GetPlay<LG_PlayerNode>(strSceneName);
        iRemainReliefTimes = login.iRemainReliefTimes;
        iLoginFlagOne = login.iLoginFlagOne;
        iLoginFlagTwo = login.iLoginFlagTwo;
        iLoginFlagFour = login.iLoginFlagFour;
        szWhatsappID = login.szWhatsappID;
        szUserRemark = login.szUserRemark;
    }
}
