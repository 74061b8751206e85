/*
 * Builds the tracks that a story's file lists for a group, and passes time, pauses and stops on to
 * them in the file's order. Init does nothing here; subclasses such as QZDirectorGroup call
 * InitTimelineTrack from theirs. Until that has run, trackCache is empty and the other calls have
 * nothing to act on.
 */
using Newtonsoft.Json.Linq;

/// <summary>Tracks that belong together. A plain group builds none.</summary>
public class TrackGroup
{
    public readonly List<TimelineTrack> trackCache = [];

    /// <param name="isUse">False when the story is only read for what it would have done.</param>
    public virtual void Init(JObject data, bool isUse) { }
    public virtual List<TimelineTrack> GetTrackChacheList() => trackCache;

    public virtual void InitTimelineTrack(JObject data, TrackGroup group)
    {
        trackCache.Clear();
        foreach (var element in StoryClasses.ListOf(data))
        {
            if (QZStoryManager.CreateCommandByName_TimelineTrack(StoryClasses.TypeOf(element)) is not { } track)
                continue;
            // Items can take their character from the group during this call, so a group must know
            // its ChaId and ChaName before it builds its tracks.
            track.Init(element, group);
            trackCache.Add(track);
        }
    }

    public virtual void UpdateTrackGroup(float time, float deltaTime)
    {
        foreach (var track in trackCache)
            track.UpdateTrack(time, deltaTime);
    }

    public virtual void Pause() => trackCache.ForEach(static track => track.Pause());
    public virtual void Stop() => trackCache.ForEach(static track => track.Stop());
    public virtual void Resume() => trackCache.ForEach(static track => track.Resume());
    public virtual void SetRunningTime(float time) => trackCache.ForEach(track => track.SetTime(time));
}
