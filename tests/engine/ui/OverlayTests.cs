/*
 * Checks controls that exist only while a script asks for them: Tuner calls Overlay in its frame
 * method, a tap flips Open and with it the set of controls, and once the script is destroyed the
 * overlay must be empty again.
 */
namespace Engine.Tests;

public class OverlayTests : EngineTest
{
    class Tuner : Script
    {
        public bool Open;

        protected override void OnFrame()
        {
            if (Overlay.Button(10, 0, 150, 60, Open ? "Close" : "Open"))
                Open = !Open;
            if (Open)
                Overlay.Label(90, 70, 75, 60, "Speed");
        }
    }

    [Fact]
    public void ControlsAreThereAsLongAsTheyAreAskedFor()
    {
        PointerInput.Reset();
        var tuner = new SceneObject("tuner").Add<Tuner>();
        Frames(2);
        // On the 1280 by 720 screen this is 40 pixels from the left and 10 from the top, inside
        // the button at 10, 0.
        Hand.Tap(-600, 350);
        Frames(2);
        Assert.True(tuner.Open);
        Assert.Equal(["button Close", "label"], SceneObject.Find("Overlay").Children.Select(c => c.Name).Order());
        Hand.Tap(-600, 350);
        tuner.Object.Destroy();
        Frames(3);
        Assert.Empty(SceneObject.Find("Overlay").Children);
        Assert.Empty(Logged);
    }
}
