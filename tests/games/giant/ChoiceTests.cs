/*
 * Picks a free game in the award and measures how long the change to it takes. The server's answer
 * is played by setting m_iFreeGameNum some seconds after the press, and Hear notes when
 * ChangeToFreeGame comes.
 */
using static Giant.KD_GameDefine;

namespace Giant.Tests;

/// <summary>The choice of the free game.</summary>
public sealed class ChoiceTests : BareGame<KD_PlayerNode, KD_TableItem, KD_GlobalParams>
{
    float? changed;

    protected override void Hear(string message, object content)
    {
        if (message == ChangeToFreeGame)
            changed = Time.Now;
    }

    /// <summary>
    /// A quick answer still waits until 2.9 seconds, while one after 7 seconds is followed 0.9
    /// seconds later.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 2.9f)]
    [InlineData(7, 7.9f)]
    public void TheFreeGameBeginsNotBeforeTheServerHasAnswered(float answerAfter, float beginsAfter)
    {
        var award = new SceneObject("Award").Add<KD_GetFree>();
        BareTemplates.Fill(award);
        award.m_effectPanel = new SceneObject("Effects").Add<KD_EffectPanel>();
        KD_PlayerNode.Current.m_iFreeGameNum = TypeNotChosen;

        award.PlayGetFree();
        award.SelectSilk(3);
        var pressed = Time.Now;
        while (changed == null && Time.Now < pressed + 20)
        {
            if (Time.Now >= pressed + answerAfter)
                KD_PlayerNode.Current.m_iFreeGameNum = 12;
            Loop.Step(1 / 60f);
        }
        // If the message never came, the difference is not positive and the range fails.
        Assert.InRange(changed.GetValueOrDefault() - pressed, beginsAfter - 0.02f, beginsAfter + 0.2f);
    }
}
