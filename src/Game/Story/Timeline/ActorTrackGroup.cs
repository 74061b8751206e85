/// <summary>Tracks that concern one member of the cast.</summary>
public class ActorTrackGroup : TrackGroup;
