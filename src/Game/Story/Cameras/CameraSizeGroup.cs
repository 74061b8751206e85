using Newtonsoft.Json.Linq;

/// <summary>The tracks that zoom.</summary>
public sealed class CameraSizeGroup : TrackGroup
{
    public override void Init(JObject data, bool isUse) => InitTimelineTrack(data, null);
}
