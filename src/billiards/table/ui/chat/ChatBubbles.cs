using System.Numerics;

namespace Billiards;

/// <summary>A seat's speech bubble.</summary>
public class EB_ChatQuickWord : TimedOverlay
{
    const float ShowSeconds = 2;
    const float Narrowest = 160, Widest = 500, OneLine = 30, TwoLines = 62;

    static readonly Vector2 margins = new(44, 30);

    Text m_textWord;

    internal float ExtraWidth { get; set; }

    protected override void OnCreate()
    {
        m_textWord = Object.Child("Bg/Text").Get<Text>();
        Hide();
    }

    public void Show(int iID)
    {
        ShowFor(ShowSeconds);
        m_textWord.Text = EB_ChatData.GetChatWord(iID);
        FitBubble(m_textWord, ExtraWidth);
    }

    /// <summary>Sizes a text to its words, and its parent around it.</summary>
    internal static void FitBubble(Text words, float extraWidth)
    {
        var wanted = words.PreferredWidth;
        var text = words.Object;
        text.Size = new Vector2(Math.Clamp(MathF.Ceiling(wanted), Narrowest, Widest) + extraWidth, wanted > Widest ? TwoLines : OneLine);
        text.Parent.Size = text.Size + margins;
    }
}

/// <summary>A seat's emote.</summary>
public class EB_ChatFaceAni : TimedOverlay
{
    Skeleton m_rigmoAni;

    protected override void OnCreate()
    {
        m_rigmoAni = Object.Child("RigmoAni").Get<Skeleton>();
        Hide();
    }

    /// <summary>A short emote plays three times, a middling one twice, a long one once; an unknown one not at all.</summary>
    public void Show(int iID)
    {
        Hide();
        if (!EB_ChatData.PlayEmote(m_rigmoAni, iID))
            return;
        var length = m_rigmoAni.LengthOf(EB_ChatData.EmoteAnimation);
        var rounds = length <= 1 ? 3 : length <= 2 ? 2 : 1;
        ShowFor(rounds * length);
    }

    public void ClearAllAni() => Hide();
}
