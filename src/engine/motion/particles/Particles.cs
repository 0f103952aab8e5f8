/*
 * Emits particles, moves them and draws each as one textured quad. While the object is shown it is
 * registered with Players, whose calls to IPlayer.Play first simulate the living particles and
 * then emit new ones; Draw only reads the result. Living particles fill the front of one growing
 * array, which all these steps share together with the emission clock. Whether the data follow the
 * object decides if positions and speeds are stored in its own space or in the world's, and
 * simulation, emission and drawing must agree on that.
 */
using System.Numerics;

namespace Engine;

/// <summary>A particle emitter: coins, sparks, confetti and the like.</summary>
public sealed class Particles : Graphic, IPlayer
{
    /// <summary>
    /// At and Speed are in the object's space if the data follow it, else in world space. Turn and
    /// Spin count degrees, Flip and FlipSpeed whole turns, and Sprite is an index into the data's
    /// sprites.
    /// </summary>
    struct Particle
    {
        public Vector3 At, Speed;
        public float Age, Life, Size, Turn, Spin, Flip, FlipSpeed;
        public Color Color;
        public int Sprite;
    }

    /// <summary>The clock starts just before 0, so that a burst at 0 lies ahead of it.</summary>
    const float Epsilon = 1e-5f;

    /// <summary>A tumbling particle's brightness swings by this much around its mean.</summary>
    const float MeanLight = 0.92f, LightSwing = 0.08f;

    // A generator of its own, so that effects don't change the random numbers of a seeded game.
    static readonly Random random = new(1);

    /// <summary>
    /// Only the first count entries are alive; what lies behind them is stale and gets overwritten.
    /// </summary>
    Particle[] particles = new Particle[32];
    int count;
    /// <summary>
    /// The emission clock in seconds, and the fraction of a particle that the rate still owes.
    /// </summary>
    float time, pending;
    bool? loops;

    public ParticleData Data { get; set; }

    /// <summary>Starts to emit each time the object is shown.</summary>
    public bool PlayOnShow { get; set; } = true;

    /// <summary>Whether the emission restarts when its time is over; by default as the data say.</summary>
    public bool Loops
    {
        // Once set, the object's own value wins over the data's, even after Data is exchanged.
        get => loops ?? Data?.Loops ?? false;
        set => loops = value;
    }

    /// <summary>An object that all particles reach at the end of their lives, however they were thrown; null for none.</summary>
    public SceneObject Target { get; set; }

    /// <summary>Whether it emits new particles.</summary>
    public bool IsPlaying { get; private set; }

    internal int Count => count;

    /// <summary>Restarts the emission; living particles stay.</summary>
    public void Play()
    {
        IsPlaying = Data != null;
        time = -Epsilon;
        pending = 0;
    }

    /// <summary>Stops the emission; living particles stay.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => count = 0;

    int IPlayer.RosterIndex { get; set; } = -1;

    protected override void OnShow()
    {
        // Registered even without PlayOnShow, so that a later call of Play has an effect and
        // particles left from before the object was hidden live on.
        Players.Add(this);
        if (!PlayOnShow)
            return;
        Clear();
        Play();
    }

    protected override void OnHide() => Players.Remove(this);

    void IPlayer.Play(float seconds)
    {
        if (Data is not { } data)
            return;
        // Simulating comes first, so new particles are drawn once at age 0, where they were
        // thrown, before they move.
        Simulate(data, seconds);
        if (IsPlaying)
            Emit(data, seconds);
    }

    void Simulate(ParticleData data, float seconds)
    {
        var pull = data.Gravity * seconds;
        var gravity = data.Follows ? new Vector3(pull, 0) : ToWorld(Object.World, pull);
        // Exponential decay makes the drag independent of the frame rate: a drag of 2 leaves
        // exp(-1), about 37% of the speed, after half a second, in however many steps.
        var damping = MathF.Exp(-data.Drag * seconds);
        var kept = 0;
        // Survivors keep their order, or their drawing order would flicker.
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Speed = particle.Speed * damping + gravity;
            particle.At += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
            particle.Flip += particle.FlipSpeed * seconds;
            // Closes the gaps in place; kept never exceeds i, so no particle is overwritten before
            // it was read.
            particles[kept++] = particle;
        }
        count = kept;
    }

    void Emit(ParticleData data, float seconds)
    {
        var until = time + seconds;
        // The window excludes its start and includes its end, so a burst on the border of two
        // steps fires once.
        foreach (var (at, number) in data.Bursts)
            if (at > time && at <= until)
                Emit(data, number);
        // Counts only the part of the step before the end of the emission. At a rate of 25 and
        // steps of 0.016 s, 0.4 is added each time: the third step reaches 1.2, emits one and
        // keeps 0.2.
        pending += data.Rate * Math.Min(seconds, Math.Max(0, data.Time - time));
        Emit(data, (int)pending);
        pending -= (int)pending;
        time = until;
        if (time < data.Time)
            return;
        // The overshoot carries over, so a time of 1 reached at 1.01 goes on from about 0.01. The
        // cap keeps the clock within one period after a very long step.
        if (Loops)
            time = Math.Min(time - data.Time, data.Time) - Epsilon;
        else
            IsPlaying = false;
    }

    void Emit(ParticleData data, int number)
    {
        // At least doubles, so that steady emission seldom copies: 20 living and 40 new ones turn
        // 32 places into 64.
        if (count + number > particles.Length)
            Array.Resize(ref particles, Math.Max(particles.Length * 2, count + number));
        var world = Object.World;
        for (; number > 0; number--)
        {
            // The sine is the upward share: direction 90 with spread 26 gives angles from 64 to
            // 116 degrees.
            var (up, right) = MathF.SinCos((data.Direction + RandomBetween(-data.Spread, data.Spread)) * Angles.Degree);
            var from = new Vector3(data.Area * new Vector2(RandomBetween(-0.5f, 0.5f), RandomBetween(-0.5f, 0.5f)), 0);
            var speed = new Vector3(right, up, 0) * RandomBetween(data.Speed);
            if (data.Around)
            {
                // One rotation for both start and speed keeps each particle in a single upright
                // plane; heights don't change.
                var side = Quaternion.CreateFromAxisAngle(Vector3.UnitY, RandomBetween(0, MathF.Tau));
                from = Vector3.Transform(from, side);
                speed = Vector3.Transform(speed, side);
            }
            particles[count++] = new Particle
            {
                At = data.Follows ? from : Vector3.Transform(from, world),
                Speed = data.Follows ? speed : Vector3.TransformNormal(speed, world),
                Life = RandomBetween(data.Life),
                Size = RandomBetween(data.Size),
                Turn = RandomBetween(data.Turn),
                Spin = RandomBetween(data.Spin),
                Flip = data.Flip == default ? 0 : RandomBetween(0, 1),
                FlipSpeed = RandomBetween(data.Flip),
                Color = data.Colors.Length > 0 ? data.Colors[random.Next(data.Colors.Length)] : Color.White,
                Sprite = random.Next(data.Sprites.Length),
            };
        }
    }

    static float RandomBetween(float from, float to) => from + (to - from) * random.NextSingle();

    static float RandomBetween(Vector2 range) => RandomBetween(range.X, range.Y);

    /// <summary>Transforms a vector in the object's plane to world space.</summary>
    static Vector3 ToWorld(in Matrix4x4 world, Vector2 way) => Vector3.TransformNormal(new Vector3(way, 0), world);

    public override bool Contains(Vector2 local) => false;

    protected internal override void Draw(Painter painter)
    {
        if (count == 0 || Data is not { } data)
            return;
        painter.Additive = Additive || data.Additive;
        var world = painter.Matrix;
        var right = new Vector3(world.M11, world.M12, world.M13);
        var up = new Vector3(world.M21, world.M22, world.M23);
        var stretch = data.Stretch;
        if (painter.InWorld)
        {
            // Speeds of particles that don't follow are in world units; dividing by the length of
            // a pixel makes the stretch count pixels again.
            stretch /= data.Follows ? 1 : right.Length();
            right = painter.Eye.Right * right.Length();
            up = painter.Eye.Up * up.Length();
        }
        var grow = 0;
        var alpha = 0;
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            // Stays below 1, as Simulate drops particles that have reached their Life.
            var part = particle.Age / particle.Life;
            var middle = data.Follows ? Vector3.Transform(particle.At, world) : particle.At;
            var faded = part;
            if (Target != null)
            {
                // The pull only affects drawing, At moves on as thrown. It starts gently: at half
                // the life an eighth of the way is done.
                middle = Vector3.Lerp(middle, Target.Position, Ease.InCubic.At(part));
                // A particle with a target must not fade out before it arrives.
                faded = Math.Min(0.5f, part);
            }
            // The random first sprite also shifts the animation: of 4 sprites at 15 a second, one
            // that began with 3 shows (3 + 3) % 4 = 2 at age 0.2.
            var frame = (particle.Sprite + (int)(particle.Age * data.Frames)) % data.Sprites.Length;
            var sprite = data.Sprites[data.Frames > 0 ? frame : particle.Sprite];
            var half = sprite.Size * (particle.Size / 2 * (data.Grow?.At(part, ref grow).X ?? 1));
            var turn = particle.Turn * Angles.Degree;
            if (data.Stretch > 0)
            {
                // Replaces the particle's own turn, since the sprite's x axis has to lie along the
                // flight for the lengthening of half.X.
                turn = MathF.Atan2(Vector3.Dot(particle.Speed, up), Vector3.Dot(particle.Speed, right));
                half.X *= 1 + particle.Speed.Length() * stretch;
            }
            var light = 1f;
            if (data.Flip != default)
            {
                // A tumbling particle looks narrower when seen edge-on, and darker when turned away from the light.
                var (sin, cos) = MathF.SinCos(particle.Flip * MathF.Tau);
                // A negative cosine turns the quad upside down, which shows the particle's other
                // side; the light runs from 0.84 to 1.
                half.Y *= cos;
                light = MeanLight + LightSwing * sin;
            }
            var color = Color * particle.Color * new Color(light, light, light, data.Alpha?.At(faded, ref alpha).X ?? 1);
            var halfRight = Rotated(right, up, turn) * half.X;
            var halfUp = Rotated(up, -right, turn) * half.Y;
            Quad(painter, new SpriteArea(sprite), middle, halfRight, halfUp, painter.Pack(color));
        }
    }

    /// <summary>
    /// Turns axis towards next, which must be the axis a quarter turn further on; hence up is
    /// paired with -right.
    /// </summary>
    static Vector3 Rotated(Vector3 axis, Vector3 next, float by)
    {
        var (sin, cos) = MathF.SinCos(by);
        return axis * cos + next * sin;
    }

    static void Quad(Painter painter, in SpriteArea area, Vector3 middle, Vector3 right, Vector3 up, uint color)
    {
        var room = painter.Quads(area.Texture, 1);
        // The corners go from lower left by way of the upper ones to lower right; v is 1 at the
        // bottom, as pictures count downwards.
        room[0] = new Vertex { Position = middle - right - up, Uv = area.At(0, 1), Color = color };
        room[1] = new Vertex { Position = middle - right + up, Uv = area.At(0, 0), Color = color };
        room[2] = new Vertex { Position = middle + right + up, Uv = area.At(1, 0), Color = color };
        room[3] = new Vertex { Position = middle + right - up, Uv = area.At(1, 1), Color = color };
    }
}
