// The names by which story files sort their items. A track does what its base does, whatever stands on it.
public class GlobalItemTrack : TimelineTrack;
public sealed class QZGlobalItemTrack : GlobalItemTrack;
public sealed class QZAudioItemTrack : GlobalItemTrack;
public sealed class QZDialogItemTrack : GlobalItemTrack;
public sealed class QZMusicItemTrack : GlobalItemTrack;
public sealed class QZTransformTrack : ActorItemTrack;
public sealed class QZMecanimTrack : ActorItemTrack;
public sealed class QZOtherTrack : ActorItemTrack;
public class QZCurveTrack : TimelineTrack;
