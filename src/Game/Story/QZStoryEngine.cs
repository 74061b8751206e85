using System.Collections;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Plays one story's timeline. Items that wait for the player or the town pause it and let it go on.</summary>
public sealed class QZStoryEngine : Component
{
    public enum CutsceneState { Inactive, Playing, PreviewPlaying, Scrubbing, Paused }

    public const string FirstMap = "TownMap_1";

    public float duration = 30;
    public float playbackSpeed = 1;
    public float runningTime;
    [NotCopied] public List<TrackGroup> trackGroupCache = [];
    public CutsceneState state;
    public string StoryMap = FirstMap;

    /// <summary>What the loaded timeline listens to. It goes with the timeline, so that no old story wakes up.</summary>
    readonly List<(UserEventType Tag, Action<int, object> Act)> listeners = [];
    /// <summary>Counts loads and stops: what was waited for in an earlier run resumes nothing.</summary>
    int run;

    public float RunningTime { get => runningTime; set => runningTime = Math.Clamp(value, 0, MathF.Max(0, duration)); }
    public float Duration { get => duration; set => duration = value <= 0 ? 0.1f : value; }

    /// <param name="isUse">False when the story is only read for what it would have done.</param>
    public void InitData(JObject json, bool isUse)
    {
        DropListeners();
        run++;
        // A new list: an item of the old one may be what loads this story.
        trackGroupCache = [];
        duration = StoryClasses.NumberOf(json["duration"]);
        StoryMap = json["mapName"]?.ToString() ?? FirstMap;
        foreach (var element in StoryClasses.ListOf(json))
        {
            if (QZStoryManager.CreateCommandByName_TrackGroup(StoryClasses.TypeOf(element)) is not { } group)
                continue;
            group.Init(element, isUse);
            AddTrackGroup(group);
        }
    }

    public void AddTrackGroup(TrackGroup group) => trackGroupCache.Add(group);
    public List<TrackGroup> GetTrackGroups() => trackGroupCache;
    public void StopDuration(float duration) => this.duration = duration;

    public IEnumerator PreparePlay()
    {
        yield return null;
    }

    public void Play() => state = CutsceneState.Playing;

    protected override void OnFrame()
    {
        if (state == CutsceneState.Playing)
            UpdateCutscene(Clock.Delta);
    }

    /// <summary>An item that pauses stops the following steps, not the rest of this one.</summary>
    public void UpdateCutscene(float deltaTime)
    {
        float step = playbackSpeed * deltaTime;
        int begun = run;
        RunningTime = runningTime + step;
        for (int i = 0; i < trackGroupCache.Count && run == begun; i++)
            trackGroupCache[i].UpdateTrackGroup(runningTime, step);
        if (run == begun && state != CutsceneState.Scrubbing && runningTime >= duration)
            Stop(false);
    }

    public void Pause()
    {
        if (state is CutsceneState.Playing or CutsceneState.PreviewPlaying or CutsceneState.Scrubbing)
            trackGroupCache.ForEach(static group => group.Pause());
        state = CutsceneState.Paused;
    }

    /// <summary>Pauses until the answer is called. That works once, and only while this very story still plays.</summary>
    public Action Hold()
    {
        Pause();
        int held = run;
        return () =>
        {
            if (held == run)
                Play();
            held = -1;
        };
    }

    public void Stop(bool forceEnd)
    {
        runningTime = 0;
        run++;
        trackGroupCache.ForEach(static group => group.Stop());
        state = CutsceneState.Inactive;
        QZStoryManager.Instance.EndStoryFun(forceEnd);
    }

    public void Listen(UserEventType tag, Action<int, object> act)
    {
        listeners.Add((tag, act));
        EventManager.Instance.AddEventListener(tag, act);
    }

    public void StopListening(UserEventType tag, Action<int, object> act)
    {
        listeners.Remove((tag, act));
        EventManager.Instance.RemoveEventListener(tag, act);
    }

    public void DropListeners()
    {
        foreach (var (tag, act) in listeners)
            EventManager.Instance.RemoveEventListener(tag, act);
        listeners.Clear();
    }

    protected override void OnDestroy() => DropListeners();
}
