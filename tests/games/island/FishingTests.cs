/*
 * Lets a hook down among the fish of a seabed, takes it back and checks which fish it carries. The
 * constructor loads the fish profiles and puts bare templates in the place of the pictures. Cast
 * fills the player's awarded fish, creates the school and runs until the hook is down, and
 * TakeBack runs until it is up again. Hear records each message with its time, which ends these
 * runs and lets the tests measure durations.
 */
using System.Numerics;
using GameLogic.Corvessa;
using GameLogic.Corvessa.Scripts;
using GameLogic.Corvessa.View.Contain;
using MobrixBase.AssetLoad;
using static GameLogic.Corvessa.VZ_GameDefine;

namespace Island.Tests;

/// <summary>A seabed without pictures, driven as the mediator drives it.</summary>
public sealed class FishingTests : BareGame<VZ_PlayerNode, VZ_TableItem, VZ_GlobalParams>
{
    const int Assets = 2;

    readonly List<(string Message, float At)> heard = [];
    readonly VZ_SeabedContain seabed;

    public FishingTests()
    {
        // A fixed seed makes the school the same in every run.
        Chance.Seed(1);
        VZ_FishTrack.LoadAllTrackData();
        VZ_FishProfiles.Load(string.Concat(Enumerable.Range(1, 9).Select(n => $"[FISH_CONF_{n}]\nFISH_TYPE={n}\nORDER_LAYER={n},{n}\n")));
        for (var kind = 1; kind <= VZ_FishProfiles.Shark; kind++)
            Template<Skeleton>($"Cha_Fish_0{kind}", $"Cha_Fish_0{kind}");
        Template<Particles>("eff_sea_water_01", "paopao");
        var root = new SceneObject("Seabed");
        var scene = new SceneObject("Seabed_Scene", root);
        _ = new SceneObject("Fish", scene);
        _ = new SceneObject("Fishhook", scene);
        new SceneObject("Cam_Seabed", root).Add<Camera>();
        // The scene, the fish and hook nodes and the camera are in place before the component is
        // added and the first frame runs.
        seabed = root.Add<VZ_SeabedContain>();
        Loop.Step(1 / 60f);
    }

    VZ_FishHook Hook => seabed.GetFishHook();

    List<VZ_FishBase> Fish => seabed.Object.GetAllBelow<VZ_FishBase>();

    /// <summary>
    /// Fish on the hook are recognised by their struggling status.
    /// </summary>
    List<VZ_FishBase> Caught => Fish.FindAll(fish => fish.GetFishStatus() == VZ_FishStatus.FISH_STRUGGLE_STATUS);

    [Fact]
    public void TheTableEndsAtTheFirstSectionWithoutAType()
    {
        VZ_FishProfiles.Load("[FISH_CONF_1]\nFISH_TYPE=4\nFISH_GOLD_VALUE=7\nORDER_LAYER=5\n[FISH_CONF_2]\n[FISH_CONF_3]\nFISH_TYPE=6\n");
        // Kind 4 has no scale in its section and gets 1. Kind 6 comes after the section without a
        // type, so it is unknown and gets 0.
        Assert.Equal((7, 1f, 0f), (VZ_FishProfiles.GetFishGoldValue(4), VZ_FishProfiles.GetFishScale(4), VZ_FishProfiles.GetFishScale(6)));
        // A single layer number still allows two outcomes, 0 and the number itself. Forty draws
        // are enough to see both.
        Assert.Equal([0, 5], Enumerable.Range(0, 40).Select(_ => VZ_FishProfiles.GetOrderLayer(4)).Distinct().Order());
    }

    [Fact]
    public void OnlyTheAwardedFishBiteAndAreCarriedUp()
    {
        // The first argument is the bonus type. The others are the awarded kinds, where 0 adds no
        // fish, so three must be caught.
        Cast(0, 2, 0, 7, 2);
        Assert.Equal((80, -62f), (Fish.Count, Hook.Object.Position.Y));
        TakeBack();
        Assert.Equal(["Cha_Fish_02", "Cha_Fish_02", "Cha_Fish_07"], Caught.Select(fish => fish.Object.Name).Order());
        Assert.All(Caught, fish => Assert.Equal(Hook.Object.Position, fish.Object.Position));
    }

    [Theory]
    [InlineData(5000, true)]
    [InlineData(0, false)]
    public void TheSharkFightsForSixSecondsAndStaysOnlyWithAJackpot(long jackpot, bool stays)
    {
        Cast(4, 3);
        Assert.Equal((100, -76f), (Fish.Count, Hook.Object.Position.Y));
        // The jackpot has to be announced before the hook is taken back, because the fight on the
        // way up depends on it.
        seabed.GetFishContain().JackpotComing(jackpot);
        Loop.Step(1 / 60f);
        TakeBack();
        Assert.Equal(6, TimeOf(SHARKSTRUGGLECOMPLETE) - TimeOf(SHARKSTRUGGLE), 0.05);
        Assert.Equal(stays, Caught.Exists(fish => fish is VZ_FishShark));
        // Without a jackpot the shark gets away and a spotted fish hangs on the hook instead.
        Assert.Equal(!stays, Caught.Exists(fish => fish is VZ_FishSpotted));
    }

    /// <summary>The bonus needs so many small fish that some are still on their way when the hook leaves the water.</summary>
    [Fact]
    public void ABonusLeavesNothingToTheNext()
    {
        Cast(0, [.. Enumerable.Repeat(1, 20)]);
        Hook.SetNeedFish(1, 100);
        TakeBack();
        Assert.Contains(Fish, fish => fish.GetFishStatus() == VZ_FishStatus.FISH_HOOK_STATUS);
        // Half a second lets the fish on their way arrive or give up. After it the hook must
        // expect no more.
        for (var frame = 0; frame < 30; frame++)
            Loop.Step(1 / 60f);
        Assert.Equal((0, false), (Hook.GetLeftFish(), Hook.CheckAlreadyFish()));

        // The list keeps hold of the fish after their removal, so their places can be compared one
        // frame later. A removed fish must not swim on.
        var school = Fish;
        seabed.GetFishContain().RemoveAllFish();
        List<Vector3> places = [.. school.Select(fish => fish.Object.LocalPosition)];
        Loop.Step(1 / 60f);
        Assert.Empty(Fish);
        Assert.Equal(places, school.Select(fish => fish.Object.LocalPosition));
    }

    protected override void Hear(string message, object content) => heard.Add((message, Time.Now));

    static void Template<T>(string name, string child) where T : Component, new()
    {
        // The template is inactive, so it does not take part in the scene itself.
        var template = new SceneObject(name) { Active = false };
        new SceneObject(child, template).Add<T>();
        AssetUtil.SetAsset(Assets, name, template);
    }

    void Cast(int bonusType, params int[] kinds)
    {
        player.iObtainBonusType = bonusType;
        // Only as many entries as there are kinds are written, and the rest of the group keeps its
        // values.
        kinds.CopyTo(player.iFishGroup, 0);
        seabed.GetFishContain().CreateFishGroup();
        seabed.Object.Active = true;
        seabed.FishHookMoveDown(bonusType > 0);
        RunUntil(FISHHOOKMOVEDOWNCOMPLETE);
    }

    void TakeBack()
    {
        seabed.TakingBack(false);
        RunUntil(TAKINGBACKCOMPLETE);
    }

    void RunUntil(string message)
    {
        // The limit is 1,800 frames or 30 seconds. Messages are never cleared from the list, so a
        // second wait for the same one in a test would end at once.
        for (var frame = 0; frame < 30 * 60 && !heard.Exists(each => each.Message == message); frame++)
            Loop.Step(1 / 60f);
        Assert.Contains(heard, each => each.Message == message);
    }

    /// <summary>
    /// Single also fails if the message came twice, so a repeated signal cannot go unnoticed.
    /// </summary>
    float TimeOf(string message) => heard.Single(each => each.Message == message).At;
}
