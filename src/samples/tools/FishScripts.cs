/*
 * Tries out fish animations and a swinging hook in two scripts that are independent of each other.
 * TestFish acts only on button clicks, while TestFishHook moves its object in every frame.
 */
using System.Numerics;

namespace Sample;

/// <summary>Plays one of three animations in a loop on all fish below its object.</summary>
public class TestFish : Script
{
    const int FishLayer = 8;

    static readonly string[] animations = ["idle", "bite", "struggle"];

    protected override void OnFrame()
    {
        // The buttons stand at 100, 180 and 260, so "Set Priority" at 340 continues the column.
        for (var i = 0; i < animations.Length; i++)
            if (TestButtons.At(100 + 80 * i, $"Play{i}"))
                Play(animations[i]);
        if (TestButtons.At(340, "Set Priority"))
            BringForward(Object.Child("Seabed_Scene/Fish"));
    }

    void Play(string animation)
    {
        Log.Error(animation);
        foreach (var fish in Object.GetAllBelow<Skeleton>())
        {
            // Clears what the previous animation left behind, so that the new one starts from the
            // setup pose.
            fish.ToSetup();
            fish.ClearTracks();
            fish.TimeScale = 1;
            fish.Set(animation, loops: true);
        }
    }

    static void BringForward(SceneObject fish)
    {
        UIRootTools.SetLayer(fish, FishLayer);
        // Each click raises the order by one more, so repeated clicks add up.
        fish.GetOrAdd<SortingOrder>().Order++;
    }
}

/// <summary>Moves its object from side to side and tilts it in the direction of the movement.</summary>
public class TestFishHook : Script
{
    static readonly Vector3 left = new(-2.5f, -50, 0), right = new(2.5f, -50, 0);

    public Vector3 target;
    public float panspeed = 1, spinspeed = 4, amplitude = 20;

    protected override void OnStart() => target = left;

    protected override void OnFrame()
    {
        var side = target.X < Object.Position.X ? -1 : 1;
        Object.Position += Vector3.UnitX * side * Time.Delta * panspeed * amplitude;
        Object.RotateAround(Object.Position, Vector3.UnitZ * side, Time.Delta * spinspeed * amplitude);
        // Multiplying by the side makes one test serve both directions. Moving left to -2.5 and
        // arriving at -2.6 gives -0.1 * -1 = 0.1, so the hook turns round even if a frame carries
        // it past the target.
        if ((Object.Position.X - target.X) * side >= 0)
            target = side < 0 ? right : left;
    }
}
