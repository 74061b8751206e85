/*
 * Carries out the lines of a piece and leaves the picture in Pen. Run walks the lines and keeps
 * track of if, elif and else; Do handles the other control words, and takes the rest for a thing
 * written in the piece language or a command of the kit. Arguments are evaluated by Expression,
 * which comes back through Ask for functions. Bodies run in the scope of the line that holds them,
 * while each thing gets a scope of its own.
 */
namespace AssetBuilder.Town;

/// <summary>Draws one picture from the lines of a piece.</summary>
sealed class Interpreter
{
    /// <summary>
    /// Stops endless recursion with a readable fault before the stack overflows, which .NET can't
    /// catch.
    /// </summary>
    const int DeepestCall = 60;

    /// <summary>
    /// The tables are shared by all interpreters; the objects that the methods run on are kept in
    /// tools, one set for each picture.
    /// </summary>
    static readonly Dictionary<string, Command> commands = Command.AllOf(typeof(Pen), typeof(Solids), typeof(Foliage), typeof(Staging));
    static readonly Dictionary<string, Command> functions = Command.AllOf(typeof(Tones), typeof(Inks), typeof(Sums), typeof(Dice));

    readonly Dictionary<Type, object> tools;
    readonly Func<string, Statement> findThing;
    int depth;

    internal Pen Pen { get; } = new();
    /// <summary>What every line can use: the palette, and what is known of the slot.</summary>
    internal Scope Everywhere { get; }

    /// <param name="seed">The same text gives the same picture on every machine.</param>
    internal Interpreter(string seed, Func<string, Statement> findThing)
    {
        this.findThing = findThing;
        var dice = new Dice(seed);
        // The tools must share one Pen and one Dice, or their drawing would end up in different
        // pictures and their chances in different rows.
        tools = new object[] { Pen, dice, new Solids(Pen), new Foliage(Pen, dice), new Staging(Pen) }.ToDictionary(tool => tool.GetType());
        // These are the signs that Solids.Slab tests for its side.
        Everywhere = new(this, null) { ["none"] = null, ["LEFT"] = 1f, ["RIGHT"] = -1f };
    }

    internal void Run(IEnumerable<Statement> lines, Scope scope)
    {
        bool wasTaken = false;
        foreach (var line in lines)
        {
            try
            {
                // After a branch was taken, the elif and else lines that follow are skipped
                // without evaluating their conditions; a new if starts afresh.
                if (line.Word is "if" or "elif" or "else")
                    wasTaken = line.Word != "if" && wasTaken || Branch(line, scope);
                else
                    Do(line, scope);
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or DivideByZeroException or InvalidCastException)
            {
                throw line.Fault($"{line.Word}: {fault.Message}");
            }
        }
    }

    /// <summary>
    /// Owners that are static classes have no tool, and the null they get is ignored by Invoke.
    /// </summary>
    internal object Ask(string name, List<object> arguments)
        => functions.TryGetValue(name, out var function)
            ? function.Call(tools.GetValueOrDefault(function.Owner), arguments)
            : throw new FormatException($"there is no function '{name}'");

    bool Branch(Statement line, Scope scope)
    {
        // Joining the words again lets a condition be written with spaces, as in if a > 1.
        if (line.Word != "else" && !Expression.IsTrue(Expression.Evaluate(string.Join(' ', line.Plain), scope)))
            return false;
        Run(line.Body, scope);
        return true;
    }

    void Do(Statement line, Scope scope)
    {
        switch (line.Word)
        {
            case "let":
                // Values are set one by one, so in let a=1 b=a+1 the second can use the first.
                foreach (var (name, text) in line.Named.Count > 0 ? line.Named : throw new FormatException("it is written let a=1 b=2"))
                    scope[name] = Expression.Evaluate(text, scope);
                return;
            case "for":
                Loop(line, scope);
                return;
            case "repeat":
                // The count is evaluated once and cut to a whole number; zero or less draws
                // nothing.
                for (int left = (int)Expression.Number(Expression.Evaluate(line.Plain[0], scope)); left > 0; left--)
                    Run(line.Body, scope);
                return;
            case "inside":
                // Runs the lines that stood below the call of this thing, in the caller's scope,
                // or nothing if there were none.
                scope.Inside?.Invoke();
                return;
        }
        var plain = line.Plain.ConvertAll(text => Expression.Evaluate(text, scope));
        var named = line.Named.Count == 0 ? null : line.Named.ToDictionary(pair => pair.Name, pair => Expression.Evaluate(pair.Text, scope));
        Action body = line.Body.Count == 0 ? null : () => Run(line.Body, scope);
        var word = line.Word;
        // Here the word itself is an argument, so a piece can choose at run time what to draw.
        if (word == "draw")
            (word, plain) = (Expression.Text(plain[0]), plain[1..]);
        // Things are looked up first, so one named like a command of the kit takes its place.
        if (findThing(word) is { } thing)
            Call(thing, plain, named, body);
        else if (commands.TryGetValue(word, out var command))
            command.Call(tools[command.Owner], plain, named, body);
        else
            throw new FormatException($"the kit has no '{word}'");
    }

    void Loop(Statement line, Scope scope)
    {
        int cut = line.Plain.IndexOf("in");
        if (cut < 1)
            throw new FormatException("it is written for x in 1 2 3");
        var items = line.Plain[(cut + 1)..].ConvertAll(text => Expression.Evaluate(text, scope));
        // A single list is walked through item by item. With several names that holds only for a
        // list of lists: for a b in [[1 2] [3 4]] runs twice, for a b in [1 2] once with a=1 and
        // b=2.
        if (items is [List<object> all] && (cut == 1 || all.TrueForAll(item => item is List<object>)))
            items = all;
        foreach (var item in items)
        {
            for (int i = 0; i < cut; i++)
                scope[line.Plain[i]] = cut == 1 ? item : Expression.List(item)[i];
            Run(line.Body, scope);
        }
    }

    void Call(Statement thing, List<object> plain, Dictionary<string, object> named, Action body)
    {
        // The scope rests on Everywhere and not on the caller's, so a thing sees the palette and
        // its own parameters but no names of the caller.
        var own = new Scope(this, Everywhere) { Inside = body };
        var parameters = thing.Plain.Skip(1).Select(name => (Name: name, Text: (string)null)).Concat(thing.Named).ToList();
        int next = 0;
        // A parameter takes its named value, else the next plain one, else its default. Defaults
        // are evaluated in the new scope and can use earlier parameters: with r and h=r*2, a
        // single plain 5 gives h = 10.
        foreach (var (name, usual) in parameters)
            own[name] = named is not null && named.Remove(name, out var given) ? given
                : next < plain.Count ? plain[next++]
                : usual is not null ? Expression.Evaluate(usual, own)
                : throw Misuse();
        if (next < plain.Count || named?.Count > 0)
            throw Misuse();
        if (++depth > DeepestCall)
            throw new FormatException("it draws itself without end");
        Run(thing.Body, own);
        depth--;

        FormatException Misuse() => new($"it takes {string.Join(' ', parameters.Select(parameter => parameter.Name).DefaultIfEmpty("nothing"))}");
    }
}
