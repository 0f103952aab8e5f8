namespace Slot_Base;

// The interfaces through which the activity's mediator uses its views. A scene that has not loaded the views runs without the activity.

public interface IActivityView
{
    SceneObject Object { get; }
}

/// <summary>The button of an activity whose graphics are downloaded.</summary>
public interface IActEntranceView : IActivityView
{
    void CheckPlayFlyKey();
    void PlayOddsChange();
}

public interface IActEntranceManager
{
    /// <summary>Downloads the button's pack if it is missing, and then shows the button.</summary>
    void CheckIsDownload();
}

/// <summary>The button beside the reels, with the number of keys.</summary>
public interface IVokrEnterView : IActEntranceView
{
    void InitPanel();
    void PlayInletTip();
    void CloseInletTip();
    void RefreshKeyNum(long count);
    void RefreshFlyKeyNum(long count);
}

/// <summary>The chest board.</summary>
public interface IVokrMainView : IActivityView
{
    void InitPanel();
    void PlayEnter();
    void PlayTransition(int type);
    void ChangeBet();
    void RefreshRankNum();
    void OpenBkNotice();
    void PlayBkImgAppear(int iBkIndex);
    void PlayBkImgAppearEnd(int iBkIndex);
    void PlayBkImgFlyEnd(int iBkIndex);
}

public interface IVokrBullView : IActivityView
{
    void CalcStartPosAndEndPos();
    void StartPlay();
    void StopPlayBull();
}

public interface IVokrSettlementView : IActivityView
{
    void InitPanel();
    void ShowUI();
}

/// <summary>The guide, by step, and the rules, by page.</summary>
public interface IVokrPagedView : IActivityView
{
    void InitPanel();
    void ShowUI(int page);
}

public interface IVokrRankView : IActivityView
{
    void InitPanel();
    void ShowUI();
    void ShowInfo(int stage);
}

public interface IVokrMsgView : IActivityView
{
    void PlayTip(string text);
    void PauseAnim();
}
