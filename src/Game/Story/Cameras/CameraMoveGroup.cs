using Newtonsoft.Json.Linq;

/// <summary>The tracks that move the camera.</summary>
public sealed class CameraMoveGroup : TrackGroup
{
    public override void Init(JObject data, bool isUse) => InitTimelineTrack(data, this);
}
