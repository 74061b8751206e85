namespace Backend;

/// <summary>A name and a pass phrase, and the tokens that they have been given. A token opens the one account that it was made for.</summary>
sealed class Accounts(Database database, ServerOptions options)
{
    const int ShortestName = 3, LongestName = 24;
    const int ShortestPhrase = 8, LongestPhrase = 200;
    const int MostTokens = 20;

    readonly Guesses perName = new(5, options.Clock);
    readonly Guesses perCaller = new(20, options.Clock);

    internal static bool IsNamed(Request request) => IdIn(request) is not null;

    /// <summary>Opens an account, or makes one. The slow hash runs outside the transaction: nobody else waits for it.</summary>
    internal JObject SignIn(Request request)
    {
        string name = request.Text("name")?.Trim().ToLowerInvariant(), phrase = request.Text("phrase");
        if (name is not { Length: >= ShortestName and <= LongestName } || name.Any(char.IsControl))
            throw new Refusal(Code.BadName, $"a name has {ShortestName} to {LongestName} letters");
        if (phrase is not { Length: >= ShortestPhrase and <= LongestPhrase })
            throw new Refusal(Code.PhraseTooShort, $"a pass phrase has {ShortestPhrase} to {LongestPhrase} letters");
        perCaller.Count(request.Caller);
        string id = request.Member("create") is JValue { Value: true } ? Create(name, phrase) : Open(name, phrase, request.Caller);
        string token = Secrets.NewToken();
        database.Change(() =>
        {
            database.Run("INSERT INTO token(hash, account) VALUES($1, $2)", Secrets.Hash(token), id);
            return database.Run(
                "DELETE FROM token WHERE account = $1 AND rowid NOT IN (SELECT rowid FROM token WHERE account = $1 ORDER BY rowid DESC LIMIT $2)",
                id, MostTokens);
        });
        return new() { ["id"] = id, ["token"] = token };
    }

    /// <returns>The account that a login or a binding names, if its token is that account's.</returns>
    internal string Verify(Request request)
    {
        string id = IdIn(request), token = request.Text("token");
        return id is not null && token is not null && database.Find("SELECT account FROM token WHERE hash = $1", Secrets.Hash(token)) as string == id
            ? id
            : throw new Refusal(Code.NoSuchAccount, "the token does not open this account");
    }

    static string IdIn(Request request) => request.Text("facebook") ?? request.Text("ios");

    string Create(string name, string phrase)
    {
        string id = Secrets.NewToken(), hash = Secrets.SlowHash(phrase, options.HashRounds);
        return database.Change(() => database.Run("INSERT OR IGNORE INTO account(id, name, phrase) VALUES($1, $2, $3)", id, name, hash)) == 1
            ? id
            : throw new Refusal(Code.NameTaken, "this name is taken");
    }

    string Open(string name, string phrase, string caller)
    {
        perName.Count(name);
        var (id, hash) = database.Change(() => (
            (string)database.Find("SELECT id FROM account WHERE name = $1", name),
            (string)database.Find("SELECT phrase FROM account WHERE name = $1", name)));
        // An unknown name takes as long as a wrong phrase, and gets the same answer.
        if (hash is null)
            Secrets.SlowHash(phrase, options.HashRounds);
        if (hash is null || !Secrets.Matches(phrase, hash))
            throw new Refusal(Code.WrongPhrase, "name or pass phrase is wrong");
        perName.Forget(name);
        perCaller.TakeBack(caller);
        return id;
    }
}
