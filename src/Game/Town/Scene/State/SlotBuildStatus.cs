/// <summary>Not built, being built, waiting to be collected, dressed. The numbers are stored.</summary>
public enum SlotBuildStatus { SBS_UNBUILD, SBS_BUILDING, SBS_BUILDED, SBS_COSPLAYED }
