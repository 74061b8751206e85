/// <summary>
/// RELEASE holds after a reset until the package's PackMode is read.
/// </summary>
public enum GameConstMode { RELEASE, PREPARE, DEBUG }
