/*
 * Shows one caught kind with its value, plays the line's position tween and calls callBack when
 * that ends, which lets the owner take the line away.
 */
namespace GameLogic.Corvessa.Scripts;

/// <summary>One line of the fishing win: a fish and what it pays.</summary>
public sealed class VZ_FishMoney : Script
{
    const float PictureScale = 0.8f;

    public Action callBack;

    Image fish;
    Text num, num_gold;
    TweenPlayer tweenPosition;

    public void SetCallBack(Action call) => callBack = call;

    public void SetFishInfo(int iFishType)
    {
        FishCatch.ShowPicture(iFishType, fish);
        FishCatch.ShowValue(iFishType, num, num_gold);
        // A line may be used again, so the old handler goes first; otherwise one finish would call
        // back several times.
        tweenPosition.Finished.Clear();
        tweenPosition.Finished.Add(TweenPositionFinal);
        tweenPosition.Restart();
        tweenPosition.Enabled = true;
    }

    protected override void OnCreate()
    {
        fish = TransformUtil.getComponent<Image>(this, "fish");
        num = TransformUtil.getComponent<Text>(this, "num");
        num_gold = TransformUtil.getComponent<Text>(this, "num_gold");
        tweenPosition = Object.Get<TweenPlayer>();
        fish.Object.LocalScale = new Vector3(PictureScale);
    }

    /// <summary>
    /// The callback is read only here, so it may be set at any time before the tween ends.
    /// </summary>
    void TweenPositionFinal(TweenPlayer tween) => callBack?.Invoke();
}
