namespace QTK;

/// <summary>An update that is being loaded, and one that is in place.</summary>
public enum VersionInfoType { DOING, DONE }
