using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Billiards;

public class AG_GlobalParams : FactoryGlobalParams
{
    public AG_GlobalParams() => m_iLanguageType = GlobeData.GetInstance().GetMobrixUserLoginData().iLaguageType;
}
