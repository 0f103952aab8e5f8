/*
 * Fills the shop's offers from the charge list and sends a message with the product when one is
 * pressed. After a purchase, ShopMediator calls ShowBought, which reads the money from
 * GDUtil.myPlay again.
 */
using System.Globalization;
using MobrixBase.MsgBox;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Showcase;

/// <summary>The player's money, and six offers of the coin shop.</summary>
public sealed class ShopPanel : Script
{
    public Text Money;
    public List<SceneObject> Wares = [];

    public void Fill()
    {
        ShowMoney();
        for (var i = 0; i < Wares.Count; i++)
        {
            // Entry 0 is skipped, so the list needs one entry more than there are wares.
            var product = ShopProfiles.m_vcChargeInfo[i + 1];
            Wares[i].Child("Amount").Get<Text>().Text = long.Parse(product.szGetMoney, CultureInfo.InvariantCulture)
                .ToString("N0", CultureInfo.InvariantCulture);
            Wares[i].Child("Buy/Price").Get<Text>().Text = product.szShowPrice;
            // Adds a handler each time, so a second Fill would make one press buy twice.
            Wares[i].Child("Buy").Get<Button>()
                .Click.Add(() => InsideMsgUtil.SendInsideMsg("buyProduct", product, GDUtil.globalParams.m_strHttpKey));
        }
    }

    public void ShowBought()
    {
        CMsgBox.ShareMsgBox().CloseDialog();
        ShowMoney();
    }

    void ShowMoney() => Money.Text = GDUtil.myPlay.iMoney.ToString("N0", CultureInfo.InvariantCulture);

    void Leave() => App.Close();
}
