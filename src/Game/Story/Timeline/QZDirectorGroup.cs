using Newtonsoft.Json.Linq;

/// <summary>The tracks of the story as a whole: lines, builds, sounds, its end.</summary>
public sealed class QZDirectorGroup : TrackGroup
{
    public override void Init(JObject data, bool isUse) => InitTimelineTrack(data, this);
}
