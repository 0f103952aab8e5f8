/*
 * Checks clips from their XML to the pose and the events they produce. The constructor lays out a
 * card with a coin on it, Player puts clips on the card, and the tests step frames of a sixtieth
 * of a second and compare the coin, the card and the text that Actor noted. Actor's list is
 * static, so it is cleared before each test and emptied by each Take.
 */
using System.Numerics;

namespace Engine.Tests;

public class ClipTests : EngineTest
{
    readonly SceneObject card, coin;

    public ClipTests()
    {
        Actor.Heard.Clear();
        card = new SceneObject("Card");
        // None of these is a default value, so a clip that overwrote the layout instead of
        // building on it would show.
        coin = new SceneObject("Coin", card) { AnchoredPosition = new Vector2(40, 0), LocalScale = new Vector3(0.5f), Turn = 10 };
        coin.Add<Image>();
        card.Add<Actor>();
    }

    ClipPlayer Player(params string[] clips)
    {
        var player = card.Add<ClipPlayer>();
        player.Clips = [.. clips.Select(Links.Clip)];
        return player;
    }

    [Fact]
    public void KeysAreRelativeToTheLayoutAndUnkeyedValuesStay()
    {
        var player = Player("""
            <clip name="win" length="1">
              <part path="Coin" move="0: 0 0; 0.5: 0 100 Linear; 1: 0 0 Linear" scale="0: 1; 0.5: 2 Linear" turn="0.5: 90" />
              <part path="Coin" sprite="0: one; 0.5: two" alpha="0.5" active="true" />
            </clip>
            """);
        player.Play("win");
        Frames(30);
        // Half a second in, move and turn are added to the layout and scale multiplies it: 0 +
        // 100, 10 + 90 and 0.5 * 2.
        Assert.Equal((40, 100), (coin.AnchoredPosition.X, MathF.Round(coin.AnchoredPosition.Y, 3)));
        Assert.Equal((1, 100, 0.5f), (coin.LocalScale.X, MathF.Round(coin.Turn), coin.Get<Image>().Color.A));
        Assert.Equal("two", coin.Get<Image>().Sprite.Name);
        // 70 frames in all, past the clip's one second.
        Frames(40);
        // After its end the clip no longer writes the position.
        Assert.False(player.IsPlaying);
        coin.AnchoredPosition = new Vector2(7, 7);
        Frames(5);
        Assert.Equal(new Vector2(7, 7), coin.AnchoredPosition);
    }

    [Fact]
    public void PresetsCombineAndEndInTheLayoutsPose()
    {
        Player("""<clip name="in"><pop-in path="Coin" /><fall-in path="Coin" /><pulse path="Coin" delay="0.6" /></clip>""").Play();
        // No frame has run yet: Play itself must write the first pose, or the coin would flash up
        // in its final place.
        Assert.True(coin.AnchoredPosition.Y > 300 && coin.LocalScale.X < 0.2f, "a coin on its way in is above and small");
        // 80 frames are 1.33 s, enough for the delayed pulse to end as well.
        Frames(80);
        Assert.Equal(new Vector2(40, 0), coin.AnchoredPosition);
        Assert.Equal(0.5f, coin.LocalScale.X, 0.0001f);
    }

    [Fact]
    public void AClipMayBeWrittenInsideALayout()
    {
        var template = Layout.Build(NodeXml.Parse("""
            <Object><Object name="Star"><with><ClipPlayer><stamp delay="0.5" length="1" /></ClipPlayer></with></Object></Object>
            """, "stars.xml"));
        template.SetParent(card, false);
        // A built layout starts inactive. Showing it is what starts the clip, as nothing here
        // calls Play.
        template.Active = true;
        var star = template.Children[0];
        Frames(20);
        // After 0.33 s the stamp still waits for its delay of 0.5 s, and must already hold its
        // large first pose.
        Assert.Equal(2.6f, star.LocalScale.X, 0.001f);
        // 100 frames are 1.67 s, past the 1.5 s of delay and length.
        Frames(80);
        Assert.Equal(1, star.LocalScale.X, 0.001f);
        var misspelt = NodeXml.Parse("<Image><with><ClipPlayer><stomp /></ClipPlayer></with></Image>", "stars.xml");
        var fault = Assert.Throws<ContentException>(() => Layout.Build(misspelt));
        Assert.Contains("stars.xml(1): there is no preset 'stomp'", fault.Message);
    }

    [Fact]
    public void LoopingPresetsLoopSeamlessly()
    {
        var player = Player("""<clip name="idle"><hover path="Coin" length="1.7" delay="0.4" /><swing path="Coin" length="4" /></clip>""");
        var state = player.Play("idle");
        // The longest preset sets the length of the clip. A hover of 1.7 s does not divide 4 s
        // evenly, so it is stretched to 2 s and fits exactly twice.
        Assert.Equal((4, Wrap.Loop), (state.Length, state.Wrap));
        // With a period of 2 s and a delay of 0.4 s, the low points are at 0.4 and 2.4 and the
        // high points a second later.
        Assert.True(Height(1.4f) > Height(0.4f) + 8 && Height(3.4f) > Height(2.4f) + 8, "it hovers twice");
        Assert.Equal(Height(0), Height(3.9999f), 0.05f);

        float Height(float time)
        {
            // Setting the time and sampling gives the pose at any moment without running frames.
            state.Time = time;
            player.Sample();
            return coin.AnchoredPosition.Y;
        }
    }

    [Fact]
    public void AnEventReachesEveryPlayerOfTheClipOnceAndGoesWithItsLastScript()
    {
        var clip = Links.Clip("""<clip name="show" length="0.5"><pulse /></clip>""");
        SceneObject[] badges = [new("A"), new("B")];
        foreach (var badge in badges)
        {
            badge.Add<ClipPlayer>().Clips = [clip];
            // Both badges add the same events to one shared clip. Without a time the event comes
            // at the end, and without a text it carries the clip's name.
            clip.AddEvent(badge.Add<Actor>(), "AnimationEvent");
            clip.AddEvent(badge.Get<Actor>(), "AnimationEvent", 0.25f, "half");
            badge.Get<ClipPlayer>().Play("show");
        }
        Frames(15);
        // Each player raises the event once, on its own object, although two scripts asked for it.
        Assert.Equal("A:half B:half", Actor.Take());
        Frames(20);
        Assert.Equal("A:show B:show", Actor.Take());
        badges[0].DestroyNow();
        badges[1].Get<ClipPlayer>().Play("show");
        Frames(40);
        // The events must outlive the first script, because the second one still needs them.
        Assert.Equal("B:half B:show", Actor.Take());
        badges[1].DestroyNow();
        // When the scene is visited again, the clip has no events from the first visit.
        clip.AddEvent(card.Get<Actor>(), "AnimationEvent");
        card.Add<ClipPlayer>().Clips = [clip];
        card.Get<ClipPlayer>().Play("show");
        Frames(40);
        // No "half" here: that event went when the last badge was destroyed.
        Assert.Equal("Card:show", Actor.Take());
        Assert.Empty(Logged);
    }

    [Fact]
    public void UnhandledAndLateEventsAreLoggedAndTheClipStillEnds()
    {
        var player = Player("""<clip name="howl" length="0.2" />""");
        player.Clips[0].AddEvent(card.Get<Actor>(), "AnimationEvent", 3.3f);
        player.Clips[0].AddEvent(card.Get<Actor>(), "Missing");
        player.Play("howl");
        Frames(20);
        // The event set for 3.3 s is moved to the clip's end at 0.2 s, so it is still heard.
        Assert.Equal("Card:howl", Actor.Take());
        Assert.False(player.IsPlaying);
        Assert.Equal(
            ["Error: Clip howl ends after 0.2 s: its event 'AnimationEvent' at 3.3 s comes at the end",
             "Error: Card: no script has the operation 'Missing' that clip howl calls"], Logged);
    }

    [Fact]
    public void AnEventWhoseTextDoesNotFitItsOperationIsLoggedAndTheNextOneStillComes()
    {
        // Both events fall in the same frame. "many" is no number, and the exception that follows
        // must not take the second event with it.
        Player("""
            <clip><event time="0.1" name="CountEvent" text="many" /><event time="0.1" name="CountEvent" text="3" /></clip>
            """).Play();
        Frames(10);
        Assert.Equal("Card:3", Actor.Take());
        Assert.StartsWith("Exception: FormatException", Assert.Single(Logged));
    }

    [Fact]
    public void AClipReplacedFromItsOwnEventRaisesNoFurtherEvents()
    {
        var player = Player("""
            <clip name="a" length="0.2">
              <event time="0.1" name="AnimationEvent" text="one" />
              <event time="0.1" name="AnimationEvent" text="two" />
            </clip>
            """, """<clip name="b" length="1" scale="3" />""");
        // This runs while the player is still raising the events of clip a. Event "two" is due at
        // the same moment and must be dropped.
        card.Get<Actor>().React = text => player.Play("b");
        player.Play("a");
        Frames(10);
        Assert.Equal("Card:one", Actor.Take());
        Assert.Equal(("b", 3), (player.Current.Name, card.LocalScale.X));
    }

    [Theory]
    [InlineData(Wrap.Once, 1, "end")]
    [InlineData(Wrap.Hold, 1, "end")]
    [InlineData(Wrap.Loop, 1, "end end end end end")]
    [InlineData(Wrap.PingPong, 1, "end end end")]
    [InlineData(Wrap.Once, -1, "start")]
    public void EveryLoopRaisesItsEventsEvenInLongFrames(Wrap wrap, float speed, string heard)
    {
        // At 0.1 s a pass takes just two frames, so events must be found by the time passed over,
        // not by the time landed on.
        foreach (var frame in new[] { 1 / 60f, 0.1f })
        {
            var player = Player("""
                <clip name="a" length="0.2">
                  <event time="0.2" name="AnimationEvent" text="end" />
                  <event time="0.0001" name="AnimationEvent" text="start" />
                </clip>
                """);
            var state = player.Play("a");
            state.Wrap = wrap;
            state.Speed = speed;
            if (speed < 0)
                state.Time = 0.1999f;
            Frames((int)MathF.Round(1 / frame), frame);
            var all = Actor.Take().Replace("Card:", "");
            // Keeps only the event that this direction is about, as the other one is heard too.
            Assert.Equal(heard, string.Join(" ", all.Split(' ').Where(e => e == (speed < 0 ? "start" : "end"))));
            // Otherwise the player of the first round would raise its events in the second.
            player.DestroyNow();
        }
    }

    [Fact]
    public void PlaysWhenShownAndStopsWhenHidden()
    {
        var player = Player(
            """<clip name="appear" length="0.1" scale="0: 0; 0.1: 1 Linear" />""", """<clip name="idle" length="0.5" scale="2" />""");
        // The card was already shown when its player got the clips, so hiding and showing it is
        // what starts the first one.
        card.Active = false;
        card.Active = true;
        Assert.Equal((0, "appear"), (card.LocalScale.X, player.Current.Name));
        // Three frames are half of the 0.1 s, so the scale stops near 0.5 and must stay there
        // while the card is hidden.
        Frames(3);
        card.Active = false;
        Frames(10);
        Assert.InRange(card.LocalScale.X, 0.4f, 0.6f);
        // A clip that is played while its object is hidden begins when the object is shown.
        player.Play("idle");
        card.Active = true;
        Assert.Equal("idle", player.Current.Name);
    }

    [Fact]
    public void ACopyMadeInTheMiddleOfAMovementKnowsThePoseOfTheLayout()
    {
        Player("""<clip name="drop" length="1"><part path="Coin" move="0: 0 500; 1: 0 0" /></clip>""").Play("drop");
        // The coin is now in mid-fall. A copy that took this place for its layout would come to
        // rest above (40, 0).
        Frames(30);
        var copy = card.Copy();
        Frames(70);
        Assert.Equal(new Vector2(40, 0), copy.Child("Coin").AnchoredPosition);
    }

    [Theory]
    [InlineData("""<clip name="a" scal="1" />""", "test.xml(1): clip: there is no 'scal' to set")]
    [InlineData("""<clip name="a"><popin /></clip>""", "test.xml(1): there is no preset 'popin'")]
    [InlineData("""<clip name="a" scale="0: 1; 0.5: 2 OutBak" />""", "test.xml(1): scale=\"0: 1; 0.5: 2 OutBak\": 'OutBak' is no ease")]
    [InlineData("""<clip name="a" scale="0.5: 1; 0.2: 2" />""", "time 0.2 does not come after the key before")]
    [InlineData("""<clip name="a" length="1"><event time="2" name="Hit" /></clip>""", "clip a ends after 1 s, before its event 'Hit'")]
    public void ErrorsAreReportedWithFileAndLine(string xml, string message) =>
        Assert.Contains(message, Assert.Throws<ContentException>(() => Links.Clip(xml)).Message);
}
