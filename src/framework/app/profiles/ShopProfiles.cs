using System.Globalization;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>
/// What the shops sell. Each group of goods starts at a section number of its own and ends at the first
/// section without a charge id, so a gap must lie between two groups. A list's first entry is never on show.
/// </summary>
public static class ShopProfiles
{
    const int MostInGroup = 100;

    public static List<ProductInfo> m_vcChargeInfo = [];
    public static ProductInfo m_TXSCChargeInfo = new();
    public static ProductInfo m_VipChargeInfo = new();
    public static List<ProductInfo> m_vcActiChargeInfo = [];
    public static List<ProductInfo> m_vcRecallChargeInfo = [];
    public static List<ProductInfo> m_vcGemChargeInfo = [];
    public static List<ProductInfo> m_vcThreeChoiceInfo = [];
    public static List<ProductInfo> m_vcLimitInfo = [];

    /// <summary>Coins and, when they could be read, gems. A negative language stands for the active scene's.</summary>
    public static void LoadAssetConfig(string strAssetRootPath, int iLanguageType)
    {
        if (ProfileFile.Read(PathOf("game_shop", strAssetRootPath, iLanguageType)) is not { } conf)
            return;
        ReadShop(conf);
        LoadAssetConfigGem(strAssetRootPath, iLanguageType);
    }

    public static void LoadAssetConfigGem(string strAssetRootPath, int iLanguageType)
    {
        if (ProfileFile.Read(PathOf("game_gem_shop", strAssetRootPath, iLanguageType)) is { } conf)
            ReadGems(conf);
    }

    public static void LoadResourceConfig()
    {
        if (ProfileFile.ReadResource($"Configs/Common/game_shop_{GDUtil.globalParams.m_iLanguageType}") is { } conf)
            ReadShop(conf);
    }

    static string PathOf(string name, string root, int language) =>
        ProfileFile.Newest($"{name}_{(language < 0 ? GDUtil.globalParams.m_iLanguageType : language)}.conf", root);

    public static void ParseConfFile(byte[] data) => ReadShop(ProfileFile.Parse(data));
    public static void ParseConfFileGem(byte[] data) => ReadGems(ProfileFile.Parse(data));

    static void ReadShop(ConfFileReader conf)
    {
        m_vcChargeInfo = ReadGroup(conf, 0, ReadProduct);
        m_TXSCChargeInfo = ReadProduct(new Section(conf, 999));
        m_VipChargeInfo = ReadProduct(new Section(conf, 998));
        m_vcActiChargeInfo = ReadGroup(conf, 1001, ReadProduct);
        m_vcRecallChargeInfo = ReadGroup(conf, 901, ReadProduct);
        m_vcThreeChoiceInfo = ReadGroup(conf, 911, ReadProduct);
        m_vcLimitInfo = ReadGroup(conf, 971, ReadLimited);
    }

    static void ReadGems(ConfFileReader conf)
    {
        m_vcGemChargeInfo = [];
        for (var id = 0; id < MostInGroup; id++)
        {
            var gems = ReadProduct(new Section(conf, id));
            gems.iType = 1;
            m_vcGemChargeInfo.Add(gems);
        }
    }

    static List<ProductInfo> ReadGroup(ConfFileReader conf, int first, Func<Section, ProductInfo> read)
    {
        var group = new List<ProductInfo>();
        while (group.Count < MostInGroup && read(new Section(conf, first + group.Count)) is { szChargeID.Length: > 0 } product)
            group.Add(product);
        return group;
    }

    static ProductInfo ReadProduct(Section from)
    {
        var product = ReadBasics(from);
        product.szGetMoneyExEWallet = from.Text("get_money_ex_e");
        product.vcSMSCZID = from.Numbers("sms_cz_id");
        product.iGetActiCoin = from.Number("add_acti_coin", 0);
        product.iShowMsg = from.Number("show_msg", 0);
        product.iShowMinVersion = from.Number("show_min_version", 0);
        return product;
    }

    static ProductInfo ReadLimited(Section from)
    {
        var product = ReadBasics(from);
        product.szAddVIPExp = from.Text("vip_exp");
        product.strSpecialGiftImgName = from.Text("xianshi_libao_img");
        product.iShowTimesTips = from.Number("libao_show_times", 1);
        product.iUseNewPayLayer = from.Number("use_new_pay_layer", 0);
        product.iDefaultPayType = from.Number("default_pay_type", 0);
        product.iLibaoUIType = from.Number("libao_ui_type", 1);
        product.lisCloseRect = from.Places("libao_close_btn_rect");
        product.lisOkRect = from.Places("libao_ok_btn_rect");
        product.lisChangeRect = from.Places("libao_change_btn_rect");
        return product;
    }

    /// <summary>What all goods have.</summary>
    static ProductInfo ReadBasics(Section from) => new()
    {
        iID = from.Id,
        szChargeID = from.Text("charge_id"),
        szPrice = from.Text("price"),
        szShowPrice = from.Text("show_price"),
        szGetMoney = from.Text("get_money"),
        szGetMoneyEx = from.Text("get_money_ex_1"),
        vcOtherCZID = from.Numbers("new_other_cz_id"),
        vcEWalletCZID = from.Numbers("e_wallet_cz_id"),
    };

    readonly struct Section(ConfFileReader conf, int id)
    {
        readonly string name = id.ToString(CultureInfo.InvariantCulture);
        public int Id => id;
        public string Text(string key) => conf.GetString(name, key, "");
        public int Number(string key, int missing) => conf.GetInt(name, key, missing);
        public List<int> Numbers(string key) => Tools.splitStrToIntArr(Text(key), ",", false) ?? [];
        public List<float> Places(string key) => Tools.splitStrToFloatArr(Text(key), ",", false) ?? [];
    }

    /// <summary>1 gems, 2 limited offers, anything else coins. The list itself, not to be changed.</summary>
    public static List<ProductInfo> GetChargeInfo(int iChargeType) => iChargeType switch
    {
        1 => m_vcGemChargeInfo,
        2 => m_vcLimitInfo,
        _ => m_vcChargeInfo,
    };

    /// <summary>The store's names of the coins that this app version sells.</summary>
    public static List<string> GetAllProductID() =>
        [.. m_vcChargeInfo.Where(product => product.szChargeID != "" && product.iShowMinVersion <= GDUtil.globalParams.iVersion).Select(product => product.szChargeID).Distinct()];
}
