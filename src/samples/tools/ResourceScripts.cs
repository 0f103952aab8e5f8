/*
 * Tries out text updates and the two ways of loading sprites. TestGCAlloc rewrites a text from a
 * coroutine that runs without end. TestImage registers its sprite sheets at the start, then shows
 * a frame by name or a single picture file when a button is clicked.
 */
namespace Sample;

public class TestGCAlloc : Script
{
    public Text text;

    protected override void OnStart() => Run(ShowFrameTime());

    IEnumerator<Wait> ShowFrameTime()
    {
        while (true)
        {
            // The wait must stay inside the loop; without a yield the loop would never give
            // control back.
            yield return Wait.Seconds(1 / 60f);
            text.Text = $"{Time.Delta}";
        }
    }
}

/// <summary>Shows frames of the packaged sprite sheets and a whole picture file on an image.</summary>
public class TestImage : Script
{
    const float RowHeight = 50;
    const string Avatar = "brk_tx_show_0";

    static readonly string[] slotSheets = ["slot_base_betlimit_ui", "slot_base_bull_ui"];
    /// <summary>
    /// Twelve names, suit by suit: card_spade_A, card_spade_K, card_spade_Q, card_heart_A and so
    /// on. Each name serves as button text and as frame name.
    /// </summary>
    static readonly string[] cards =
        [.. from suit in new[] { "spade", "heart", "club", "diamond" } from rank in "AKQ" select $"card_{suit}_{rank}"];

    public Image image;

    protected override void OnStart()
    {
        UISpriteFrame.AddPlist(Path.Combine(App.PackagedFolder, "samples/cards.plist"));
        foreach (var sheet in slotSheets)
            UISpriteFrame.AddPlist(Path.Combine(App.PackagedFolder, $"slot_common_res/{sheet}.plist"));
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < cards.Length; i++)
            if (TestButtons.At(i * RowHeight, cards[i]))
                UISpriteFrame.SetSprite(cards[i], image, bNativeSize: true);
        // The row after the cards: 12 * 50 puts this button at 600.
        if (!TestButtons.At(cards.Length * RowHeight, Avatar))
            return;
        image.Sprite = UISpriteFrame.GetSpriteWithFile(Path.Combine(App.PackagedFolder, $"apk_base_res/apk_res0/{Avatar}.png"));
        // Clears any rotation still on the image, so that the file is shown upright.
        image.Object.LocalRotation = System.Numerics.Quaternion.Identity;
        image.SetNativeSize();
    }
}
