/*
 * Checks tweens, particles and the camera shake as they run over frames of a known length. Tweens
 * and emitters are read from XML, the shake is set up in code. Expected values follow from speed
 * and time, so a changed frame length or duration needs new numbers.
 */
using System.Numerics;

namespace Engine.Tests;

public class EffectTests : EngineTest
{
    public class Fish : Script
    {
        public TweenPlayer Swim;
        public int Landed;

        /// <summary>
        /// Called by the name in the tween's "finished" attribute. Any tween but the fish's own
        /// adds 100, which would show if the copy still pointed at the tween it was copied from.
        /// </summary>
        void TweenPositionFinal(TweenPlayer tween) => Landed += tween == Swim ? 1 : 100;
    }

    [Fact]
    public void ALayoutTweenRunsWhenShownResumesAfterHidingAndRestarts()
    {
        var o = Layout.Build(NodeXml.Parse("""
            <Fish swim=".">
              <with><Tween from="0,-700" to="0,500" duration="1" finished="TweenPositionFinal" /></with>
            </Fish>
            """)).Copy();
        var fish = o.Get<Fish>();
        o.Active = true;
        Assert.Equal(-700, o.LocalPosition.Y);
        Frames(30);
        o.Active = false;
        Frames(100);
        o.Active = true;
        // 1200 units a second for 30 frames bring it from -700 to -100. The 100 hidden frames must
        // not count.
        Assert.Equal(-100, o.LocalPosition.Y, 1f);
        Frames(32);
        Assert.Equal((500, 1), (o.LocalPosition.Y, fish.Landed));
        o.Active = false;
        o.Active = true;
        // A tween that has ended stays at its end when shown again; only Restart plays it anew.
        Assert.Equal(500, o.LocalPosition.Y);
        fish.Swim.Restart();
        Assert.Equal(-700, o.LocalPosition.Y);
        Frames(62);
        Assert.Equal(2, fish.Landed);
    }

    static Particles Emitter(string attributes)
    {
        var particles = new SceneObject("Effect", Ui.Canvas().Object).Add<Particles>();
        particles.Data = ParticleData.Read(NodeXml.Parse($"""<particles name="p" sprites="coin" {attributes} />"""), Links.All);
        particles.Play();
        return particles;
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.1f)]
    public void TheParticleCountDoesNotDependOnTheFrameLength(float frame)
    {
        var coins = Emitter("burst='0: 5; 0.3: 7' rate='20' time='0.5' life='3'");
        Frames(1, frame);
        // The burst gives 5 at once, and a first frame of 0.1 s adds 2 more at 20 a second.
        Assert.True(coins.Count is >= 5 and <= 7);
        Frames((int)(1 / frame), frame);
        // Bursts of 5 and 7 plus 20 a second for 0.5 s make 22. None has reached its life of 3 s
        // yet.
        Assert.Equal((22, false), (coins.Count, coins.IsPlaying));
        Frames((int)(3 / frame), frame);
        Assert.Equal(0, coins.Count);
    }

    [Fact]
    public void AnEmitterRunsOutWhenItStopsLoopingAndRestartsWhenShown()
    {
        var trail = Emitter("rate='30' loop='true' life='1'");
        Frames(300);
        // 30 a second that live one second each keep about 30 alive.
        Assert.InRange(trail.Count, 28, 31);
        trail.Loops = false;
        // Long enough for the emitter to finish its pass and for the last particle to live out its
        // second.
        Frames(130);
        Assert.Equal(0, trail.Count);
        trail.Play();
        Frames(20);
        trail.Object.Active = false;
        trail.Object.Active = true;
        // Being shown again clears the old particles and starts from the beginning.
        Assert.Equal((0, true), (trail.Count, trail.IsPlaying));
    }

    [Fact]
    public void ParticlesEndAtTheirTarget()
    {
        var coins = Emitter("like='coins' burst='10' life='1' alpha='1'");
        coins.Target = new SceneObject("Purse") { Position = new Vector3(300, 200, 100) };
        Frames(60);
        var list = Ui.Picture();
        // Ten particles of four corners each: at the end of their life of 1 s they are still
        // drawn.
        Assert.Equal(40, list.VertexCount);
        for (var i = 0; i < 40; i += 4)
            Assert.True(Vector3.Distance(coins.Target.Position, (list.Vertices[i].Position + list.Vertices[i + 2].Position) / 2) < 60);
    }

    [Fact]
    public void ACameraShakeKeepsOtherMovesOfTheCamera()
    {
        var shake = new SceneObject("Camera").Add<CameraShake>();
        shake.Count = 4;
        shake.Amount = new Vector3(1.2f, 0.3f, 1);
        shake.Distance = 0.6f;
        shake.Speed = 40;
        shake.Decay = 0.5f;
        shake.Shake();
        Frames(3);
        Assert.NotEqual(0, shake.Object.Position.X);
        // Moved while the shake is running. The shake may take back only its own offset, so this
        // step of 5 must be left over exactly.
        shake.Object.Position += new Vector3(5, 0, 0);
        Frames(60);
        Assert.Equal(new Vector3(5, 0, 0), shake.Object.Position, (a, b) => Vector3.Distance(a, b) < 0.001f);
    }
}
