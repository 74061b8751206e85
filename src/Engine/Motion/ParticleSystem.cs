using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Sparks, stars, confetti, smoke. All lengths are design units, wherever the object stands; "up" is the object's own.
/// It plays whenever it becomes active. A system that is copied starts anew.
/// </summary>
public sealed class ParticleSystem : Renderable, IReadsElement
{
    /// <summary>Each particle shows one of these; a soft dot without any.</summary>
    public Sprite[] Sprites = [];

    /// <summary>Seconds of one run: as long as particles come out, unless it loops.</summary>
    public float Duration = 1;
    public bool Loop;
    public float StartDelay;
    /// <summary>A looping system begins as if it had been running for long.</summary>
    public bool Prewarm;
    public bool PlayAutomatically = true;

    /// <summary>Particles a second.</summary>
    public float Rate = 10;
    public ParticleBurst[] Bursts = [];
    public int MaxParticles = 1000;

    public ParticleShape Shape;
    public Vector2 ShapeSize;
    /// <summary>How many degrees of a full circle the directions are spread over, where the shape has one direction.</summary>
    public float Spread = 30;

    public ValueRange Lifetime = 1;
    public ValueRange Speed = 100;
    /// <summary>Length of the longer side.</summary>
    public ValueRange Size = 20;
    /// <summary>Degrees at the start, to the left, and how many they grow in a second.</summary>
    public ValueRange Turn;
    public ValueRange Spin;
    /// <summary>Each particle takes one of these, or one in between.</summary>
    public Color[] Colors = [];
    public bool MixColors;

    /// <summary>What is added to the velocity in a second: "0,-400" falls.</summary>
    public Vector2 Gravity;
    /// <summary>How strongly the air holds them back: 1 takes two thirds of the speed in a second.</summary>
    public float Drag;
    public AnimationCurve SizeOverLife;
    public AnimationCurve SpeedOverLife;
    public AnimationCurve SpinOverLife;
    public AnimationCurve AlphaOverLife;
    public ColorCurve ColorOverLife;

    /// <summary>Particles stay where they were let go while the object moves on: trails.</summary>
    public bool InWorld;

    /// <summary>How sparks are drawn that have no material of their own.</summary>
    public static Material UsualMaterial = Material.Default;

    static int seeds;

    Particle[] particles = [];
    int count;
    double time;
    float due;
    bool isEmitting;
    ParticleOverLife life;
    ParticleSheet sheet;
    uint chance = (uint)Interlocked.Increment(ref seeds) * 2654435761;
    Matrix4x4 stood;

    static ParticleSystem() => Frame.Resetting += static () => seeds = 0;

    /// <summary>Neither letting out particles nor showing any.</summary>
    public bool IsStopped => !isEmitting && count == 0;
    public int Count => count;

    /// <summary>Begins anew. Particles that are still on their way go on.</summary>
    public void Play()
    {
        life = new(this);
        sheet = ParticleSheet.For(Sprites);
        time = -StartDelay;
        due = 0;
        isEmitting = true;
        stood = Stand();
        if (!Prewarm || !Loop)
            return;
        float past = MathF.Max(Duration, Lifetime.Max);
        time = 0;
        for (float t = 0; t < past; t += 0.05f)
            Advance(0.05f);
    }

    /// <summary>Lets out no more; those on their way finish, or vanish too.</summary>
    public void Stop(bool clear = false)
    {
        isEmitting = false;
        if (clear)
            count = 0;
    }

    /// <summary>Plays every system of an object and below it.</summary>
    public static void PlayAll(GameObject root) => ForAll(root, static s => s.Play());
    public static void StopAll(GameObject root, bool clear = false) => ForAll(root, clear ? static s => s.Stop(true) : static s => s.Stop());
    /// <summary>Lets looping systems end with their present run, or makes all loop.</summary>
    public static void SetLoopAll(GameObject root, bool loop) => ForAll(root, loop ? static s => s.Loop = true : static s => s.Loop = false);

    /// <summary>Whether every active system of an object and below it has stopped; true when there is none.</summary>
    public static bool AllStopped(GameObject root)
    {
        var all = Borrowed<ParticleSystem>.Take();
        root.GetComponentsInChildren(all);
        bool stopped = true;
        foreach (var system in all)
            stopped &= system.IsStopped || !system.IsActiveAndEnabled;
        Borrowed<ParticleSystem>.Return(all);
        return stopped;
    }

    /// <summary>Takes bursts from a file: <c>burst at="0.1" count="10..20"</c>.</summary>
    public void Read(XElement from)
    {
        var read = from.Elements("burst")
            .Select(b => new ParticleBurst(ValueRange.Parse((string)b.Attribute("at") ?? "0").Min, ValueRange.Parse((string)b.Attribute("count") ?? "10")))
            .ToArray();
        if (read.Length > 0)
            Bursts = read;
    }

    protected override void OnCreate()
    {
        if (Material == Material.Default)
            Material = UsualMaterial;
    }

    protected override void OnEnable()
    {
        if (PlayAutomatically)
            Play();
    }

    protected override void OnDisable() => Stop(true);

    protected override void OnMotion()
    {
        if (!IsStopped)
            Advance(Clock.Delta);
    }

    internal override void Place(Painter painter)
    {
        if (InWorld)
            painter.Place(Matrix4x4.CreateTranslation(0, 0, Transform.Position.Z), 0, 0, 0.01f);
        else
            painter.Place(Transform.LocalToWorld, 0, 0, Unit);
    }

    protected internal override void Paint(Painter painter)
    {
        if (count > 0)
            ParticleBatch.Paint(painter, particles.AsSpan(0, count), sheet, life);
    }

    /// <summary>A design unit in the object's own space: below a canvas they are the same.</summary>
    float Unit
    {
        get
        {
            for (var t = Transform; t is not null; t = t.Parent)
                if (t.GameObject.Canvas is not null)
                    return 1;
            return 0.01f;
        }
    }

    static void ForAll(GameObject root, Action<ParticleSystem> call)
    {
        var all = Borrowed<ParticleSystem>.Take();
        root.GetComponentsInChildren(all, true);
        foreach (var system in all)
            call(system);
        Borrowed<ParticleSystem>.Return(all);
    }

    void Advance(float seconds)
    {
        Move(seconds);
        if (!isEmitting)
            return;
        double before = time;
        time += seconds;
        var now = Stand();
        if (time > 0)
            Emit(Math.Max(before, 0), now);
        stood = now;
        if (!Loop && time >= Duration)
            isEmitting = false;
    }

    void Move(float seconds)
    {
        float slower = MathF.Max(0, 1 - Drag * seconds);
        var pull = Gravity * seconds;
        for (int i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                // The last one takes its place.
                p = particles[--count];
                i--;
                continue;
            }
            int step = ParticleOverLife.Step(p);
            p.Velocity = p.Velocity * slower + pull;
            p.Position += p.Velocity * (life.Speed[step] * seconds);
            p.Turn += p.Spin * (life.Spin[step] * seconds);
        }
    }

    void Emit(double before, in Matrix4x4 now)
    {
        double until = Loop ? time : Math.Min(time, Duration);
        float span = (float)(until - before);
        float fresh = Rate * span;
        // Steps are a little uneven: the last particle of a run must not miss it by a hair.
        int ready = (int)(due + fresh + 0.001f);
        for (int n = 1; n <= ready; n++)
            Emit(Math.Min((n - due) / fresh, 1), span, now);
        due += fresh - ready;
        foreach (var burst in Bursts)
        {
            double at = burst.Time;
            if (Loop)
                at += Math.Ceiling((before - at) / Duration) * Duration;
            if (at < before || at >= until)
                continue;
            for (int n = (int)MathF.Round(burst.Count.At(Chance())); n > 0; n--)
                Emit(1, 0, now);
        }
    }

    /// <param name="share">When in the step it is let go: the object has come so far between its last and its present place.</param>
    void Emit(float share, float step, in Matrix4x4 now)
    {
        if (count >= MaxParticles)
            return;
        if (count == particles.Length)
            Array.Resize(ref particles, Math.Min(MaxParticles, Math.Max(16, count * 2)));
        var (place, way) = Start();
        ref var p = ref particles[count++];
        p = new Particle
        {
            Position = place,
            Velocity = way * Speed.At(Chance()),
            Age = (1 - share) * step,
            Life = MathF.Max(Lifetime.At(Chance()), 0.001f),
            Size = Size.At(Chance()),
            Turn = Turn.At(Chance()),
            Spin = Spin.At(Chance()),
            Color = StartColor(),
            Picture = (int)(Chance() * sheet.Parts.Length),
        };
        if (InWorld)
        {
            p.Position = Vector2.Lerp(Vector2.Transform(place, stood), Vector2.Transform(place, now), share);
            p.Velocity = Vector2.TransformNormal(p.Velocity, now);
            p.Size *= MathF.Sqrt(MathF.Abs(now.M11 * now.M22 - now.M12 * now.M21));
            p.Turn += MathF.Atan2(now.M12, now.M11) * 180 / MathF.PI;
        }
        p.Position += p.Velocity * p.Age;
    }

    (Vector2 Place, Vector2 Way) Start()
    {
        var half = ShapeSize / 2;
        float side = Chance() * 2 - 1;
        switch (Shape)
        {
            case ParticleShape.Box:
                return (half * new Vector2(side, Chance() * 2 - 1), Upwards((Chance() - 0.5f) * Spread));
            case ParticleShape.Line:
                return (half with { Y = 0 } * side, Upwards((Chance() - 0.5f) * Spread));
            case ParticleShape.Cone:
                return (half with { Y = 0 } * side, Upwards(-side * Spread / 2));
            default:
                var away = Upwards(side * 180);
                float far = Shape == ParticleShape.Point ? 0 : Shape == ParticleShape.Ring ? 1 : MathF.Sqrt(Chance());
                return (half * away * far, away);
        }
    }

    Color StartColor()
    {
        if (Colors.Length == 0)
            return Color.White;
        float at = Chance() * (Colors.Length - (MixColors ? 1 : 0));
        int index = Math.Min((int)at, Colors.Length - 1);
        return MixColors && index + 1 < Colors.Length ? Color.Lerp(Colors[index], Colors[index + 1], at - index) : Colors[index];
    }

    /// <summary>Where the object stands, from its design units to the world's.</summary>
    Matrix4x4 Stand() => InWorld ? Matrix4x4.CreateScale(Unit) * Transform.LocalToWorld * Matrix4x4.CreateScale(100) : default;

    /// <summary>From 0 up to 1.</summary>
    float Chance()
    {
        chance = chance * 747796405 + 2891336453;
        uint mixed = (chance >> (int)((chance >> 28) + 4) ^ chance) * 277803737;
        return ((mixed >> 22 ^ mixed) >> 8) / 16777216f;
    }

    static Vector2 Upwards(float toTheLeft)
    {
        var (sin, cos) = MathF.SinCos(toTheLeft * MathF.PI / 180);
        return new(-sin, cos);
    }
}
