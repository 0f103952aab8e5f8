/*
 * Throws a star and a rising number at each touch of Sky, and counts how many stars were new and
 * how many came from the pool. The counts are static like the pool's use across scenes, so they go
 * on after ChangeScene. Each star goes back to the pool by a delayed callback.
 */
using System.Numerics;

namespace Showcase;

/// <summary>
/// Throws stars where it is touched. Stars are pooled by key, across scenes; numbers are pooled
/// by template.
/// </summary>
public sealed class Sparks : Script
{
    const string Key = "gallery-star";

    static int made, reused;

    public SceneObject Sky, Star, Number;
    public Text Made, Reused;

    protected override void OnCreate()
    {
        UIEventTriggerListener.Get(Sky).onPointerDown = (_, touch) => Throw(Sky.SeenBy().ToWorld(new Vector3(touch.Position, 100)));
        ShowCounts();
    }

    void Throw(Vector3 at)
    {
        var pool = ScenodePoolContain.GetInstance();
        var star = pool.GetScenode(Key, Star, true);
        // A star still lying under the pool's object was waiting there, any other is new. This
        // must be asked before SetParent below changes the answer.
        if (star.Parent == pool.Object)
            reused++;
        else
            made++;
        star.SetParent(Sky, false);
        star.Position = at;
        star.Active = true;
        star.GetOrAdd<DelayFunc>().SetCallBack(() => pool.ReturnScenode(Key, star, true), 1);

        var number = pool.CreatePoolObject<Text>(Number, at);
        // The sum of both counts is the number of throws so far, this one included.
        number.Text = $"+{made + reused}";
        // The number rises by 110 and is then only made inactive, while the star is handed back by
        // a call.
        Tween.LocalPosition(number.Object, number.Object.LocalPosition + new Vector3(0, 110, 0), 0.8f)
            .OnEnd(() => number.Object.Active = false);
        SoundItems.Current.Play("sparkle");
        ShowCounts();
    }

    void ShowCounts()
    {
        Made.Text = $"{made}";
        Reused.Text = $"{reused}";
    }

    void ChangeScene() => Scenes.Load("uikit");
}
