namespace Engine.Tests;

public class OverlayTests : EngineTest
{
    class Tuner : Script
    {
        public bool Open;
        public string Speed = "1";

        protected override void OnFrame()
        {
            if (Overlay.Button(10, 0, 150, 60, Open ? "Close" : "Open"))
                Open = !Open;
            if (Open)
                Speed = Overlay.Field(90, 70, 75, 60, Speed);
        }
    }

    [Fact]
    public void ControlsAreThereAsLongAsTheyAreAskedFor()
    {
        PointerInput.Reset();
        var tuner = new SceneObject("tuner").Add<Tuner>();
        Frames(2);
        Hand.Tap(-600, 350);
        Frames(2);
        Assert.True(tuner.Open);
        Hand.Tap(-490, 260);
        Hand.Type("23");
        Frames();
        Assert.Equal("123", tuner.Speed);
        Assert.Equal(["button Close", "field"], SceneObject.Find("Overlay").Children.Select(c => c.Name).Order());
        Hand.Tap(-600, 350);
        tuner.Object.Destroy();
        Frames(3);
        Assert.Empty(SceneObject.Find("Overlay").Children);
        Assert.Empty(Logged);
    }
}
