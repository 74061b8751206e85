namespace Phone;

/// <summary>How a service can be made to misbehave.</summary>
public enum Trouble
{
    None,
    /// <summary>It says that it has failed, without asking the player.</summary>
    Fail,
    /// <summary>It does its work, but the game never hears of it.</summary>
    Hang,
    /// <summary>The game hears every answer twice.</summary>
    Twice,
    /// <summary>It is not there: no video is ready, no network, no catalogue.</summary>
    Absent,
}
