namespace Engine;

/// <summary>What has happened to the saved values since the last run, the worst last.</summary>
public enum StoreDamage
{
    None,
    /// <summary>All that was damaged has come back from the last good copy.</summary>
    Restored,
    /// <summary>Something could not be read, and there was no copy of it.</summary>
    Lost,
}
