/*
 * Turns shop files into static lists of products. A file or a byte array becomes a ConfFileReader,
 * ReadShop or ReadGems walks through its numbered sections, and ReadProduct or ReadLimited fills
 * one ProductInfo through the small Section view. Gems have a file of their own; the other
 * products share one. A load assigns new lists, so a list fetched earlier keeps its old content,
 * and a file that cannot be read leaves the present lists in place.
 */
using System.Globalization;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>
/// The shops' products. Each group starts at its own section number and ends at the first section
/// without a charge id, so groups must not be adjacent. A list's first entry is never shown.
/// </summary>
public static class ShopProfiles
{
    /// <summary>
    /// Ends a group that has no closing section, and is also the exact number of gem entries.
    /// </summary>
    const int MostInGroup = 100;

    // The first section of each group in the shop file.
    const int FirstCoins = 0, FirstRecall = 901, FirstThreeChoice = 911, FirstLimited = 971, FirstActivity = 1001;
    /// <summary>
    /// Both numbers lie within reach of the limited offers, which start at 971: that group needs a
    /// section without a charge id before 998, so it has room for 26 products, 971 to 996, with 997
    /// left empty.
    /// </summary>
    const int VipSection = 998, TxscSection = 999;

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

    /// <summary>
    /// Reads no gems, so the gem list keeps what it had.
    /// </summary>
    public static void LoadResourceConfig()
    {
        if (ProfileFile.ReadResource($"Configs/Common/game_shop_{GDUtil.globalParams.m_iLanguageType}") is { } conf)
            ReadShop(conf);
    }

    /// <summary>
    /// For "game_shop" and language 2 this looks for game_shop_2.conf, first in the host's cache
    /// and then under the root.
    /// </summary>
    static string PathOf(string name, string root, int language) =>
        ProfileFile.Newest($"{name}_{(language < 0 ? GDUtil.globalParams.m_iLanguageType : language)}.conf", root);

    /// <summary>
    /// For data that is already in memory. It replaces the same lists as a load from a file,
    /// without touching the gems.
    /// </summary>
    public static void ParseConfFile(byte[] data) => ReadShop(ProfileFile.Parse(data));
    public static void ParseConfFileGem(byte[] data) => ReadGems(ProfileFile.Parse(data));

    static void ReadShop(ConfFileReader conf)
    {
        m_vcChargeInfo = ReadGroup(conf, FirstCoins, ReadProduct);
        // This and the VIP product are single sections, taken without a check of the charge id.
        // They are not null after a load, but szChargeID can be empty.
        m_TXSCChargeInfo = ReadProduct(new Section(conf, TxscSection));
        m_VipChargeInfo = ReadProduct(new Section(conf, VipSection));
        m_vcActiChargeInfo = ReadGroup(conf, FirstActivity, ReadProduct);
        m_vcRecallChargeInfo = ReadGroup(conf, FirstRecall, ReadProduct);
        m_vcThreeChoiceInfo = ReadGroup(conf, FirstThreeChoice, ReadProduct);
        m_vcLimitInfo = ReadGroup(conf, FirstLimited, ReadLimited);
    }

    static void ReadGems(ConfFileReader conf)
    {
        m_vcGemChargeInfo = [];
        // Does not stop at a section without a charge id, unlike ReadGroup. The list gets 100
        // entries and an entry's index equals its section number, so users must check szChargeID
        // themselves.
        for (var id = 0; id < MostInGroup; id++)
        {
            var gems = ReadProduct(new Section(conf, id));
            // The other readers leave iType at 0, so this is what marks a product as gems.
            gems.iType = 1;
            m_vcGemChargeInfo.Add(gems);
        }
    }

    static List<ProductInfo> ReadGroup(ConfFileReader conf, int first, Func<Section, ProductInfo> read)
    {
        var group = new List<ProductInfo>();
        // The next section follows from the count so far: for the recall group, products in 901 to
        // 903 and none in 904 give three entries. If 901 to 910 were filled, reading would run on
        // into the group at 911.
        while (group.Count < MostInGroup && read(new Section(conf, first + group.Count)) is { szChargeID.Length: > 0 } product)
            group.Add(product);
        return group;
    }

    static ProductInfo ReadProduct(Section section)
    {
        var product = ReadBasics(section);
        product.szGetMoneyExEWallet = section.Text("get_money_ex_e");
        product.vcSMSCZID = section.Numbers("sms_cz_id");
        product.iGetActiCoin = section.Number("add_acti_coin", 0);
        product.iShowMsg = section.Number("show_msg", 0);
        product.iShowMinVersion = section.Number("show_min_version", 0);
        return product;
    }

    /// <summary>
    /// Leaves the values that ReadProduct adds at their defaults, so a limited offer has an empty
    /// vcSMSCZID and an iShowMinVersion of 0 whatever the file says.
    /// </summary>
    static ProductInfo ReadLimited(Section section)
    {
        var product = ReadBasics(section);
        product.szAddVIPExp = section.Text("vip_exp");
        product.strSpecialGiftImgName = section.Text("xianshi_libao_img");
        product.iShowTimesTips = section.Number("libao_show_times", 1);
        product.iUseNewPayLayer = section.Number("use_new_pay_layer", 0);
        product.iDefaultPayType = section.Number("default_pay_type", 0);
        product.iLibaoUIType = section.Number("libao_ui_type", 1);
        product.lisCloseRect = section.Floats("libao_close_btn_rect");
        product.lisOkRect = section.Floats("libao_ok_btn_rect");
        product.lisChangeRect = section.Floats("libao_change_btn_rect");
        return product;
    }

    /// <summary>Reads the values that all products have.</summary>
    static ProductInfo ReadBasics(Section section) => new()
    {
        iID = section.Id,
        szChargeID = section.Text("charge_id"),
        szPrice = section.Text("price"),
        szShowPrice = section.Text("show_price"),
        szGetMoney = section.Text("get_money"),
        szGetMoneyEx = section.Text("get_money_ex_1"),
        vcOtherCZID = section.Numbers("new_other_cz_id"),
        vcEWalletCZID = section.Numbers("e_wallet_cz_id"),
    };

    /// <summary>
    /// Binds a reader to one section, so that the readers above name just the keys. The number is
    /// turned into the section's name once, in the invariant culture.
    /// </summary>
    readonly struct Section(ConfFileReader conf, int id)
    {
        readonly string name = id.ToString(CultureInfo.InvariantCulture);
        public int Id => id;
        public string Text(string key) => conf.GetString(name, key, "");
        public int Number(string key, int defaultValue) => conf.GetInt(name, key, defaultValue);
        /// <summary>
        /// A null from the split becomes an empty list, so users can loop over the numbers without
        /// a check; Floats does the same.
        /// </summary>
        public List<int> Numbers(string key) => Tools.splitStrToIntArr(Text(key), ",", false) ?? [];
        public List<float> Floats(string key) => Tools.splitStrToFloatArr(Text(key), ",", false) ?? [];
    }

    /// <summary>
    /// The products of a kind: 1 gems, 2 limited offers, anything else coins. This is the list itself, so don't change it.
    /// </summary>
    public static List<ProductInfo> GetChargeInfo(int iChargeType) => iChargeType switch
    {
        1 => m_vcGemChargeInfo,
        2 => m_vcLimitInfo,
        _ => m_vcChargeInfo,
    };

    /// <summary>The store's ids of the coin products that this app version sells.</summary>
    public static List<string> GetAllProductID() => m_vcChargeInfo
        .Where(product => product.szChargeID != "" && product.iShowMinVersion <= GDUtil.globalParams.iVersion)
        .Select(product => product.szChargeID)
        .Distinct()
        .ToList();
}
