namespace Engine;

/// <summary>What a movement that runs several times does at the end of a run.</summary>
public enum Loop
{
    /// <summary>Jumps back to the beginning.</summary>
    Restart,
    /// <summary>Goes back the way it came.</summary>
    Yoyo,
    /// <summary>Goes on from where it is.</summary>
    Incremental,
}
