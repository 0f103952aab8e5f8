/*
 * Puts the giant into an animation, lets some time pass, reports that all reels have stopped and
 * measures when CheckSilk is heard. Each wait must end in exactly one such message, whatever he
 * was doing.
 */
using static Giant.KD_GameDefine;
using static Giant.KD_GameDefine.CharacterAnimState;
using static Tests.Frames;

namespace Giant.Tests;

/// <summary>When the giant lets the game go on after the reels have stopped, on clips that move nothing.</summary>
public sealed class GiantWaitTests : BareGame<KD_PlayerNode, KD_TableItem, KD_GlobalParams>
{
    readonly List<float> wentOn = [];
    readonly KD_ModelContain giant = new SceneObject("Giant").Add<KD_ModelContain>();

    public GiantWaitTests()
    {
        BareTemplates.Fill(giant);
        var clips = new Node("controller");
        foreach (var name in Enum.GetNames<CharacterAnimState>())
            clips.Children.Add(new Node("clip") { Attributes = { new("name", name), new("length", "4") } });
        // Each animation state gets a clip of four seconds, so the waits do not depend on real
        // artwork.
        giant.Object.Add<StateMachine>().Controller = Controller.Read(clips, null);
        giant.InitContain();
    }

    protected override void Hear(string message, object content)
    {
        if (message == CheckSilk)
            wentOn.Add(Time.Now);
    }

    /// <summary>
    /// The wait is counted from the stop: a howl that has run for 1 second needs 2.3 more, and one
    /// that has run for 3.5 needs none.
    /// </summary>
    [Theory]
    [InlineData(kd_anim_idle, 1, NoBag, 0)]
    [InlineData(kd_anim_run_ing, 1, NoBag, 0)]
    [InlineData(kd_anim_run_ing, 1, Salt, 0.5f)]
    [InlineData(kd_anim_howl, 1, NoBag, 2.3f)]
    [InlineData(kd_anim_howl, 3.5f, NoBag, 0)]
    [InlineData(kd_anim_run_stop, 0.2f, NoBag, 0.3f)]
    [InlineData(kd_anim_run_stop, 0.6f, NoBag, 0)]
    [InlineData(kd_anim_fear_2, 0.4f, NoBag, 0)]
    [InlineData(kd_anim_fear_3, 1, Seed, 0.39f)]
    [InlineData(kd_anim_fear_3, 1.5f, NoBag, 0)]
    [InlineData(kd_anim_fear_1, 0.2f, NoBag, 5)] // leads nowhere here, so the time limit ends the wait
    public void HeGoesOnOnceAndNeverLeavesAWishForTheNextSpin(CharacterAnimState state, float since, int bag, float wait)
    {
        KD_PlayerNode.Current.m_iGetSilkId = bag;
        giant.PlayAnim(state);
        Play(since);
        var stopped = Time.Now;
        giant.AllStopCheckWaitAnim();
        Play(6);
        // Six seconds outlast the limit of five. Stopping the run once more would then set off a
        // wish left behind, and Assert.Single would find two messages.
        giant.PlayAnim(kd_anim_run_stop);
        Play(1);
        Assert.Equal(wait, Assert.Single(wentOn) - stopped, 0.04f);
    }
}
