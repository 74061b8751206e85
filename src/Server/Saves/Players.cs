using System.Security.Cryptography;

namespace Backend;

/// <summary>
/// Who plays which game. Every device has a game of its own, and plays its account's instead while it is signed in. A game has one session: the
/// newest login ends the one before.
/// </summary>
sealed class Players(Database database)
{
    const int LowestId = 100_000_000, IdsEnd = 1_000_000_000;

    internal Player OfSession(string session)
        => Read(database.Find("SELECT state FROM player WHERE session = $1", Secrets.Hash(session)))
            ?? throw new Refusal(Code.SessionOver, "this game was opened elsewhere");

    internal Player OfDevice(string device)
    {
        string hash = Secrets.Hash(device);
        if (database.Find("SELECT coalesce(account.player, device.player) FROM device LEFT JOIN account ON account.id = device.account WHERE hash = $1", hash)
            is long known)
            return OfId(known);
        var player = Create();
        database.Run("INSERT INTO device(hash, player) VALUES($1, $2)", hash, player.Id);
        return player;
    }

    internal Player OfAccount(string account, string device)
    {
        if (database.Find("SELECT player FROM account WHERE id = $1", account) is not long bound)
            throw new Refusal(Code.AccountNotBound, "this account has no game");
        OfDevice(device);
        database.Run("UPDATE device SET account = $1 WHERE hash = $2", account, Secrets.Hash(device));
        return OfId(bound);
    }

    /// <returns>The account's game: this player's, unless it had one.</returns>
    internal Player Bind(string account, Player player)
    {
        database.Run("UPDATE account SET player = $1 WHERE id = $2 AND player IS NULL", player.Id, account);
        database.Run("UPDATE device SET account = $1 WHERE hash = $2", account, DeviceOf(player));
        return GameOf(account);
    }

    /// <returns>Null for a new account.</returns>
    internal Player GameOf(string account) => database.Find("SELECT player FROM account WHERE id = $1", account) is long id ? OfId(id) : null;

    /// <summary>The account keeps its game. This device goes on with a copy, in place of the game that it had before.</summary>
    /// <returns>The copy. It has no session yet.</returns>
    internal Player Unbind(Player player, string device)
    {
        var copy = Json.Read<Player>(Json.Write(player));
        // A game that was made on this device may belong to an account now.
        copy.Id = database.Find("SELECT player FROM device WHERE hash = $1 AND player NOT IN (SELECT player FROM account WHERE player = device.player)", device)
            is long own ? own : Create().Id;
        database.Run("UPDATE device SET player = $1, account = NULL WHERE hash = $2", copy.Id, device);
        // What is still on its way from here belongs to the copy.
        database.Run("UPDATE player SET session = NULL WHERE id = $1", player.Id);
        Save(copy);
        return copy;
    }

    /// <summary>The hash of the device that holds the player's session.</summary>
    internal string DeviceOf(Player player) => (string)database.Find("SELECT device FROM player WHERE id = $1", player.Id);

    internal string OpenSession(Player player, string deviceHash)
    {
        string session = Secrets.NewToken();
        database.Run("UPDATE player SET session = $1, device = $2 WHERE id = $3", Secrets.Hash(session), deviceHash, player.Id);
        return session;
    }

    internal void Save(Player player) => database.Run("UPDATE player SET state = $1 WHERE id = $2 AND state <> $1", Json.Write(player), player.Id);

    Player OfId(long id) => Read(database.Find("SELECT state FROM player WHERE id = $1", id));

    /// <summary>Ids are drawn, not counted: by its id the game notices that another server holds another game.</summary>
    Player Create()
    {
        var player = new Player();
        do
            player.Id = RandomNumberGenerator.GetInt32(LowestId, IdsEnd);
        while (database.Run("INSERT OR IGNORE INTO player(id, state) VALUES($1, $2)", player.Id, Json.Write(player)) == 0);
        return player;
    }

    static Player Read(object state) => state is string text ? Json.Read<Player>(text) : null;
}
