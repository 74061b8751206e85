using System.Xml.Linq;

namespace Engine;

/// <summary>
/// A figure of drawn parts, the nodes below it, that plays named and numbered animations. Animations on higher tracks are laid over those below.
/// What an animation has moved goes back to rest when another takes its place.
/// </summary>
public sealed class Puppet : Component, IReadsElement, IPlaysClips
{
    /// <summary>Plays from the beginning, on track 0; empty for none.</summary>
    public string StartingAnimation = "";
    public bool StartingLoop = true;
    public float TimeScale = 1;
    /// <summary>Seconds in which one animation glides into the next.</summary>
    public float MixDuration;

    [State] List<AnimationClip> animations = [];
    [State] List<PuppetSkin> skins = [];
    [State] string skin = "";
    readonly List<PuppetTrack> tracks = [];
    readonly List<PuppetTrack> waiting = [];
    /// <summary>Cleared tracks, whose last pose is still seen.</summary>
    readonly List<PuppetTrack> left = [];
    Pose pose;
    int marks;
    bool hasStarted;

    /// <summary>Raised for every animation that reaches its end, each time.</summary>
    public event Action<PuppetTrack> Completed;

    IEnumerable<AnimationClip> IPlaysClips.Clips => animations;

    /// <summary>In the order of their numbers.</summary>
    public IReadOnlyList<AnimationClip> Animations => animations;

    /// <summary>The present look; empty for the one that the parts were drawn with.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            if (IsCreated)
                Dress();
        }
    }

    public void AddAnimation(AnimationClip animation) => animations.Add(animation);

    /// <summary>What plays on a track; null when it is free.</summary>
    public PuppetTrack this[int track] => track < tracks.Count ? tracks[track] : null;

    /// <summary>Plays an animation in place of what is on the track. One that does not exist is over at once.</summary>
    public PuppetTrack SetAnimation(int track, string name, bool loop)
    {
        waiting.RemoveAll(w => w.Track == track);
        return Begin(Make(track, name, loop));
    }

    public PuppetTrack SetAnimation(int track, int number, bool loop)
        => SetAnimation(track, number >= 0 && number < animations.Count ? animations[number].Name : $"{number}", loop);

    /// <summary>Plays an animation when the one before it on the track has ended, or has ended a run of its loop.</summary>
    public PuppetTrack AddAnimation(int track, string name, bool loop, float delay = 0)
    {
        var next = Make(track, name, loop);
        if (this[track] is null)
            return Begin(next);
        next.Wait = delay;
        waiting.Add(next);
        return next;
    }

    /// <summary>Ends what plays on a track. The parts stay as they are until something else plays.</summary>
    public void ClearTrack(int track)
    {
        waiting.RemoveAll(w => w.Track == track);
        if (this[track] is not { } old)
            return;
        tracks[track] = null;
        left.Add(old);
    }

    /// <summary>Forgets all that played, puts every part to rest and begins as if new.</summary>
    public void Initialize()
    {
        tracks.Clear();
        waiting.Clear();
        left.Clear();
        pose?.Rest();
        hasStarted = true;
        if (StartingAnimation.Length > 0)
            SetAnimation(0, StartingAnimation, StartingLoop);
    }

    /// <summary>Shows the present pose without waiting for the tick.</summary>
    public void UpdateOnce() => Show();

    /// <summary>A part by name, or by path when several are called alike.</summary>
    public Transform Part(string name) => Pose.Find(Transform, name);

    /// <summary>Lets a thing follow a part from its middle. False when there is no such part.</summary>
    public bool Attach(string part, Transform thing)
    {
        if (Part(part) is not { } to)
            return false;
        thing.SetParent(to, false);
        thing.ResetLocal();
        return true;
    }

    /// <summary>Takes animations and looks from a file: <c>clip</c> elements, and <c>skin</c> elements with <c>part name="Head" sprite="…"</c>.</summary>
    public void Read(XElement from)
    {
        foreach (var clip in from.Elements("clip"))
            if (AnimationClip.Read(clip) is { } read)
                AddAnimation(read);
        foreach (var look in from.Elements("skin"))
        {
            var read = new PuppetSkin((string)look.Attribute("name"));
            read.Parts.AddRange(look.Elements("part").Select(p => ((string)p.Attribute("name"), (string)p.Attribute("sprite"))));
            skins.Add(read);
        }
    }

    protected override void OnCreate()
    {
        if (skin.Length > 0)
            Dress();
    }

    protected override void OnEnable()
    {
        if (!hasStarted && tracks.Count == 0)
            Initialize();
    }

    protected override void OnMotion()
    {
        float step = Clock.Delta * TimeScale;
        bool isMoving = false;
        for (int i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is not { } track)
                continue;
            isMoving = true;
            track.Run.Advance(step * track.TimeScale);
            track.Before?.Run.Advance(step * track.Before.TimeScale);
            if (track.Weight < 1)
                track.Weight = Math.Min(1, track.Weight + step / track.Mix);
        }
        if (!isMoving)
            return;
        Show();
        for (int i = 0; i < tracks.Count; i++)
            if (tracks[i] is { } track)
                RaiseCompleted(track);
        for (int i = 0; i < tracks.Count; i++)
            if (waiting.Count > 0 && tracks[i] is { } track)
                Follow(track, step);
    }

    /// <summary>Begins the first animation in line when its time has come.</summary>
    void Follow(PuppetTrack track, float step)
    {
        PuppetTrack next = null;
        for (int i = 0; i < waiting.Count && next is null; i++)
            if (waiting[i].Track == track.Track)
                next = waiting[i];
        if (next is null)
            return;
        if (next.IsNext)
            next.Wait -= step;
        next.IsNext |= track.Run.Laps > 0 || track is { IsComplete: true, IsLooping: false };
        if (!next.IsNext || next.Wait > 0.0001f)
            return;
        waiting.Remove(next);
        Begin(next);
    }

    PuppetTrack Make(int track, string name, bool loop)
    {
        var animation = animations.Find(a => a.Name == name);
        if (animation is null)
            Logger.Warning($"[Puppet] {Name} has no animation '{name}'");
        return new(animation ?? new(name), track, loop && animation is not null, MixDuration);
    }

    PuppetTrack Begin(PuppetTrack next)
    {
        while (tracks.Count <= next.Track)
            tracks.Add(null);
        next.Before = tracks[next.Track];
        if (next.Before is not null)
            next.Before.Before = null;
        else
            next.Weight = 1;
        tracks[next.Track] = next;
        pose ??= new(GameObject);
        next.Run.Bind(pose);
        if (Pose.IsLate)
            Show();
        return next;
    }

    /// <summary>Mixes all tracks, lets go of what no animation moves any longer, and writes the pose.</summary>
    void Show()
    {
        if (pose is null)
            return;
        marks++;
        for (int i = 0; i < tracks.Count; i++)
            tracks[i]?.Run.Mark(marks);
        bool isPlaying = false;
        for (int i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is not { } track)
                continue;
            isPlaying = true;
            if (track.Before is { } before)
            {
                if (track.Weight < 1)
                    before.Run.Take(1 - track.Weight);
                before.Run.Leave(track.Weight, marks);
                if (track.Weight >= 1)
                    track.Before = null;
            }
            track.Run.Take(track.Weight);
        }
        for (int i = 0; i < left.Count && isPlaying; i++)
            left[i].Run.Leave(1, marks);
        if (isPlaying)
            left.Clear();
        pose.Apply();
    }

    void RaiseCompleted(PuppetTrack track)
    {
        track.Run.RaiseEvents(GameObject);
        for (int laps = track.Run.Laps; laps > 0 && this[track.Track] == track; laps--)
        {
            try
            {
                track.Complete();
                Completed?.Invoke(track);
            }
            catch (Exception fault)
            {
                Logger.Exception(fault, this);
            }
        }
    }

    /// <summary>Puts the look's pictures on the parts. They count as at rest with them.</summary>
    void Dress()
    {
        var look = skins.Find(s => s.Name == skin);
        if (look is null)
        {
            Logger.Warning($"[Puppet] {Name} has no skin '{skin}'");
            return;
        }
        pose?.Rest();
        pose = new(GameObject);
        foreach (var (part, sprite) in look.Parts)
        {
            var picture = Assets.Load<Sprite>(sprite);
            if (Part(part)?.GetComponent<Image>() is { } image)
                image.Sprite = picture;
            else if (Part(part)?.GetComponent<SpriteRenderer>() is { } renderer)
                renderer.Sprite = picture;
        }
        for (int i = 0; i < tracks.Count; i++)
            tracks[i]?.Run.Bind(pose);
        Show();
    }
}
