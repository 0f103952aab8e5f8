using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The part for the splash, loading errors, and the loading steps that are reported to the web service.</summary>
public partial class Slot_Base_GameScene
{
    protected const int SplashRequested = 260, SplashShown = 261, SplashRemoved = 270, SceneReady = 271, LoadingFailed = 272;
    const int MostLoadErrors = 3;

    /// <summary>The loader's stages: the first three fetch and unpack a zip, the others check, fetch and open the bundles.</summary>
    protected const int LoadStages = 6, ZipStages = 3;

    static bool m_bSendBehaviorLog_270 = true;

    protected bool m_bCurPartHaveZip, m_bPlayLoadingSound;
    protected int m_iLoadErrorCount;

    /// <summary>The number of packs that load behind the splash.</summary>
    protected int m_iRemoveSplash;

    /// <summary>The sound that is played at the end of the loading.</summary>
    protected virtual string LoadingClip => nameof(S_GameDefine.S_SoundClip.slot_base_loading);

    public override void CallBaclLoadingError(string error, int iType)
    {
        if (++m_iLoadErrorCount >= MostLoadErrors)
        {
            AppBackCocosManager.QuitGame_ErrMsgOnly("Failed loading game data!\n[Err G5]", error);
            return;
        }
        var packs = m_sceneInitInfo.m_lisResourceDataInfos;
        if (iType is >= 0 and < ZipStages)
            foreach (var later in packs.Skip(m_iCurAssetLoadNum))
                (later.assetLoadMode as BRK_AssetLoadXmlMode)?.SetSkipZip(true);
        SlotReport.Send(LoadingFailed, text: error);
        var pack = packs[m_iCurAssetLoadNum];
        pack.assetLoad.ReLoad(pack.assetLoadMode, this, pack.iType, pack.wearhouses, true, false);
    }

    public virtual void AddSplash(int iRemoveSplash, int iWidth, int Hight)
    {
        SlotReport.Send(SplashRequested);
        var splash = Packaged.Copy("Prefabs/SplashPanel");
        TransformUtil.setChildParent(SlotAssets.Layer(TopLayer), splash, false);
        m_iRemoveSplash = iRemoveSplash;
        SplashPanel.GetInstance().ShowSplash(m_iCurScreenOrientation, iWidth, Hight);
        SlotReport.Send(SplashShown);
    }

    public virtual void RemoveSplash()
    {
        if (m_bSendBehaviorLog_270)
            SlotReport.Send(SplashRemoved);
        m_bSendBehaviorLog_270 = false;
        SplashPanel.GetInstance().RemoveSplash();
    }

    /// <summary>Shows the progress on the splash. Each pack that loads behind it gets an equal share of its bar.</summary>
    public virtual void RefreshSplashProgress(int iType, float process)
    {
        if (SplashPanel.GetInstance() != null && m_iCurAssetLoadNum < m_iRemoveSplash)
            SplashPanel.GetInstance().SetProcess((m_iCurAssetLoadNum + (iType + process) / LoadStages) / m_iRemoveSplash);
    }

    /// <summary>Starts to use the game's sound object, and plays the sound for the end of the loading.</summary>
    public virtual void PlaySoundOfLoadAssetEnd(string strChorveloName)
    {
        const string sound = nameof(S_GameDefine.S_SoundClip.slot_base_loading);
        m_bPlayLoadingSound = true;
        var sounds = SoundFactory_Sonavex.GetInstance();
        sounds.CreateChorvelo(strChorveloName);
        sounds.AddAudioClip(sound, LoadingClip, 0);
        sounds.PlayEffectSound(sound);
    }
}
