namespace Backend;

public sealed class ServerOptions
{
    /// <summary>The database. Without one everything is kept in memory.</summary>
    public string File;
    /// <summary>Every request waits until it is on the disk itself. Beside the player's own save that is not worth the wait.</summary>
    public bool IsOnlyCopy;
    /// <summary>The date is the one that the game names, and the developer menu may start events.</summary>
    public bool TrustsPlayers;
    public TimeProvider Clock = TimeProvider.System;
    /// <summary>How slow a pass phrase's hash is.</summary>
    public int HashRounds = 600_000;
    /// <summary>Others than those of assets/server.</summary>
    public Tables Tables;
}
