/*
 * Checks positions and sizes on the screen with three unrelated scripts. TestBallPosition logs its
 * object's position once at the start. TestBuild projects world positions into the UI on a click
 * and labels them from then on. ZTest sizes the cells of a board at the start and then waits for
 * key A.
 */
using System.Numerics;

namespace Sample;

public class TestBallPosition : Script
{
    protected override void OnStart() => Log.Error($"{Object.Name}: {Object.Position.X}, {Object.Position.Y}, {Object.Position.Z}");
}

/// <summary>Shows, in the UI, the positions of objects in the world.</summary>
public class TestBuild : Script
{
    public Camera cameraUI, cameraBuild;
    public List<SceneObject> objs = [];
    public List<Text> texs = [];
    public SceneObject rect;

    /// <summary>
    /// The projected points in the space of rect; empty until the first click on "General", so no
    /// text changes before that.
    /// </summary>
    readonly List<Vector3> lis = [];

    protected override void OnFrame()
    {
        if (TestButtons.At(100, "General"))
            Project();
        // Zip stops at the shorter list, so texts without a point keep their old content and
        // place.
        foreach (var (i, (text, point)) in texs.Zip(lis).Index())
        {
            text.Text = $"{i + 1},({point.X:0.0}, {point.Y:0.0}, {point.Z:0.0})";
            text.Object.LocalPosition = point;
        }
    }

    void Project()
    {
        lis.Clear();
        foreach (var listed in objs)
            if (cameraUI.ToLocal(rect, cameraBuild.ToScreen(listed.Position).AsVector2(), out var local))
                lis.Add(new Vector3(local, 0));
    }
}

/// <summary>Sets the sizes of a board's cells. Key A shows the four looks of the bonus symbol one after the other.</summary>
public class ZTest : Script
{
    const int Reels = 6, Rows = 5;

    static readonly string[] bonusLooks = ["idle_lv", "idle_lan", "idle_zi", "idle_huang"];

    public SceneObject m_obj;
    public Skeleton m_spiBonus;

    readonly SceneObject[] m_szRoller = new SceneObject[Reels];
    int m_iBonusType;

    protected override void OnStart()
    {
        for (var reel = 0; reel < Reels; reel++)
        {
            // The children are named from 1, the array counts from 0: Roller_1 is stored at index
            // 0.
            m_szRoller[reel] = m_obj.Child($"Roller/Roller_{reel + 1}");
            for (var row = 1; row <= Rows; row++)
                Size(m_szRoller[reel].Child($"Image_{row}"));
        }
    }

    static void Size(SceneObject symbol)
    {
        symbol.Get<Image>().SetNativeSize();
        // The scales multiply down the tree: ScaleNode ends at 0.66 * 1.5 = 0.99 of the reel's
        // scale, and its text at 0.99 * 0.8 = 0.792.
        symbol.LocalScale = new(0.66f);
        symbol.Child("ScaleNode").LocalScale = new(1.5f);
        var text = symbol.Child("ScaleNode/Text");
        text.Pivot = new(0.5f, -0.2f);
        text.LocalPosition = new(-2.3f, -0.5f, 0);
        text.LocalScale = new(0.8f);
    }

    protected override void OnFrame()
    {
        if (!Keyboard.WasReleased(Key.A))
            return;
        var bonus = ScenodePoolContain.GetInstance().CreatePoolObject<Skeleton>(m_spiBonus.Object, m_spiBonus.Object.Position, null, true);
        // An object from the pool may still carry its last animation, so it is reset before the
        // new one is set.
        bonus.ClearTracks();
        bonus.ToSetup();
        bonus.Set(bonusLooks[m_iBonusType]);
        // Wraps round after the last look: 0, 1, 2, 3, 0.
        m_iBonusType = (m_iBonusType + 1) % bonusLooks.Length;
    }
}
