using ProjectBase.Common.Global;
using ProjectBase.Common.Language;

namespace Slot_Base;

/// <summary>
/// A slot scene with the treasure hunt. It registers the hunt's texts and pictures if they were loaded, and opens its web connection.
/// </summary>
public class Slot_Active_GameScene : Slot_Base_GameScene
{
    public override void InitAsset()
    {
        base.InitAsset();
        Slot_Base_CocosProfiles.GetInstance().ReadSlotServer();
        var texts = $"vokr_text_{Language}";
        if (SlotAssets.Has(texts))
            GlobeText.ReadBaseGameText(texts, SlotAssets.Type);
        SlotAssets.AddAtlasIfLoaded($"vokr_language_{Language}");
        // The hunt's button comes with the server's announcement, right after the game's first picture.
        var button = SlotAssets.Optional<SceneObject>("Vokr_EnterPanel");
        if (button != null)
            SlotAssets.PreparePictures(button);
        Object.Add<Slot_Active_ActEntranceManager>();
    }

    public override void InitFinal()
    {
        base.InitFinal();
        InitHttpVokr();
    }

    public void InitHttpVokr()
    {
        var url = Slot_Base_CocosProfiles.GetInstance().m_strActiveUrl ?? "";
        var web = WebConnection(Slot_Active_GlobalParams.ms_strHttpKey, url, url);
        web.m_bUseDPlus = false;
        StartSidePump(web, Object.Add<Slot_Active_HttpLogicCommand>());
    }
}
