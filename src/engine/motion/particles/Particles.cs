using System.Numerics;

namespace Engine;

/// <summary>Throws coins, sparks, paper … from its place.</summary>
public sealed class Particles : Graphic, IPlayer
{
    struct Piece
    {
        public Vector3 At, Speed;
        public float Age, Life, Size, Turn, Spin, Flip, FlipSpeed;
        public Color Color;
        public int Sprite;
    }

    // Its own chance, so that effects don't change the numbers that a seeded game gets.
    static readonly Random random = new(1);

    Piece[] pieces = new Piece[32];
    int count;
    float time, owed;
    bool? loops;

    public ParticleData Data { get; set; }

    /// <summary>Begins each time it is shown.</summary>
    public bool PlayOnShow { get; set; } = true;

    /// <summary>Begins again when its time is over; as the data say unless set.</summary>
    public bool Loops
    {
        get => loops ?? Data?.Loops ?? false;
        set => loops = value;
    }

    /// <summary>Where all pieces end up at the end of their lives, however they were thrown; none when null.</summary>
    public SceneObject Target { get; set; }

    /// <summary>Throws new pieces.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>How many pieces fly.</summary>
    public int Count => count;

    /// <summary>Begins anew; what flies already flies on.</summary>
    public void Play()
    {
        (IsPlaying, time, owed) = (Data != null, -1e-5f, 0);
    }

    /// <summary>Throws nothing more; what flies already flies on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => count = 0;

    int IPlayer.PlayerPlace { get; set; } = -1;

    protected override void OnShow()
    {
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
        Fly(data, seconds);
        if (IsPlaying)
            Throw(data, seconds);
    }

    void Fly(ParticleData data, float seconds)
    {
        var pull = data.Gravity * seconds;
        var gravity = data.Follows ? new Vector3(pull, 0) : Along(Object.World, pull);
        var slower = MathF.Exp(-data.Drag * seconds);
        var kept = 0;
        // Those that stay keep their order, or they would jump before each other.
        for (var i = 0; i < count; i++)
        {
            ref var piece = ref pieces[i];
            piece.Age += seconds;
            if (piece.Age >= piece.Life)
                continue;
            piece.Speed = piece.Speed * slower + gravity;
            piece.At += piece.Speed * seconds;
            piece.Turn += piece.Spin * seconds;
            piece.Flip += piece.FlipSpeed * seconds;
            pieces[kept++] = piece;
        }
        count = kept;
    }

    void Throw(ParticleData data, float seconds)
    {
        var until = time + seconds;
        foreach (var (at, number) in data.Bursts)
            if (at > time && at <= until)
                Throw(data, number);
        owed += data.Rate * Math.Min(seconds, Math.Max(0, data.Time - time));
        Throw(data, (int)owed);
        owed -= (int)owed;
        time = until;
        if (time < data.Time)
            return;
        if (Loops)
            time = Math.Min(time - data.Time, data.Time) - 1e-5f;
        else
            IsPlaying = false;
    }

    void Throw(ParticleData data, int number)
    {
        if (count + number > pieces.Length)
            Array.Resize(ref pieces, Math.Max(pieces.Length * 2, count + number));
        var world = Object.World;
        for (; number > 0; number--)
        {
            var (up, right) = MathF.SinCos((data.Direction + Between(-data.Spread, data.Spread)) * Angles.Degree);
            var from = new Vector3(data.Area * new Vector2(Between(-0.5f, 0.5f), Between(-0.5f, 0.5f)), 0);
            var speed = new Vector3(right, up, 0) * Between(data.Speed);
            if (data.Around)
            {
                var side = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Between(0, MathF.Tau));
                (from, speed) = (Vector3.Transform(from, side), Vector3.Transform(speed, side));
            }
            pieces[count++] = new Piece
            {
                At = data.Follows ? from : Vector3.Transform(from, world),
                Speed = data.Follows ? speed : Vector3.TransformNormal(speed, world),
                Life = Between(data.Life),
                Size = Between(data.Size),
                Turn = Between(data.Turn),
                Spin = Between(data.Spin),
                Flip = data.Flip == default ? 0 : Between(0, 1),
                FlipSpeed = Between(data.Flip),
                Color = data.Colors.Length > 0 ? data.Colors[random.Next(data.Colors.Length)] : Color.White,
                Sprite = random.Next(data.Sprites.Length),
            };
        }
    }

    static float Between(float from, float to) => from + (to - from) * random.NextSingle();

    static float Between(Vector2 range) => Between(range.X, range.Y);

    /// <summary>A way in the object's plane, in the world.</summary>
    static Vector3 Along(in Matrix4x4 world, Vector2 way) => Vector3.TransformNormal(new Vector3(way, 0), world);

    public override bool Contains(Vector2 local) => false;

    protected internal override void Draw(Painter painter)
    {
        if (count == 0 || Data is not { } data)
            return;
        painter.Additive = Additive || data.Additive;
        var world = painter.Matrix;
        var (right, up) = (new Vector3(world.M11, world.M12, world.M13), new Vector3(world.M21, world.M22, world.M23));
        var stretch = data.Stretch;
        if (painter.InWorld)
        {
            stretch /= data.Follows ? 1 : right.Length();
            (right, up) = (painter.Eye.Right * right.Length(), painter.Eye.Up * up.Length());
        }
        var (grow, alpha) = (0, 0);
        for (var i = 0; i < count; i++)
        {
            ref var piece = ref pieces[i];
            var part = piece.Age / piece.Life;
            var middle = data.Follows ? Vector3.Transform(piece.At, world) : piece.At;
            var faded = part;
            if (Target != null)
            {
                middle = Vector3.Lerp(middle, Target.Position, Ease.InCubic.At(part));
                // What is on its way to a purse arrives there whole.
                faded = Math.Min(0.5f, part);
            }
            var sprite = data.Sprites[data.Frames > 0 ? (piece.Sprite + (int)(piece.Age * data.Frames)) % data.Sprites.Length : piece.Sprite];
            var half = sprite.Size * (piece.Size / 2 * (data.Grow?.At(part, ref grow).X ?? 1));
            var turn = piece.Turn * Angles.Degree;
            if (data.Stretch > 0)
            {
                turn = MathF.Atan2(Vector3.Dot(piece.Speed, up), Vector3.Dot(piece.Speed, right));
                half.X *= 1 + piece.Speed.Length() * stretch;
            }
            var light = 1f;
            if (data.Flip != default)
            {
                // Seen from the edge it is thin, and away from the light darker.
                var (sin, cos) = MathF.SinCos(piece.Flip * MathF.Tau);
                half.Y *= cos;
                light = 0.92f + 0.08f * sin;
            }
            var color = Color * piece.Color * new Color(light, light, light, data.Alpha?.At(faded, ref alpha).X ?? 1);
            Quad(painter, new SpriteArea(sprite), middle, Turned(right, up, turn) * half.X, Turned(up, -right, turn) * half.Y, painter.Pack(color));
        }
    }

    static Vector3 Turned(Vector3 axis, Vector3 next, float by)
    {
        var (sin, cos) = MathF.SinCos(by);
        return axis * cos + next * sin;
    }

    static void Quad(Painter painter, in SpriteArea area, Vector3 middle, Vector3 right, Vector3 up, uint color)
    {
        var room = painter.Quads(area.Texture, 1);
        room[0] = new Vertex { Position = middle - right - up, Uv = area.At(0, 1), Color = color };
        room[1] = new Vertex { Position = middle - right + up, Uv = area.At(0, 0), Color = color };
        room[2] = new Vertex { Position = middle + right + up, Uv = area.At(1, 0), Color = color };
        room[3] = new Vertex { Position = middle + right - up, Uv = area.At(1, 1), Color = color };
    }
}
