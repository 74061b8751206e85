/*
 * Turns the text of an argument into a formula, a function that gives its value for a scope. Of
 * parses each text by recursive descent, from Choice through Rank and Signed to Atom, and keeps
 * the formula for later. Names and functions are looked up only when the formula runs, so one
 * formula serves different scopes. Text that can't be read throws a FormatException.
 */
using System.Collections.Concurrent;
using System.Globalization;
using SkiaSharp;
using Formula = System.Func<AssetBuilder.Town.Scope, object>;

namespace AssetBuilder.Town;

/// <summary>Reads an argument: a number, colour, text or list, or a sum of them. Yes and no are the numbers 1 and 0.</summary>
sealed class Expression(string text)
{
    /// <summary>The loosest first; within a rank, longer signs before their beginnings.</summary>
    static readonly string[][] ranks = [["|"], ["&"], ["==", "!=", "<=", ">=", "<", ">"], ["+", "-"], ["*", "/", "%"], ["^"]];
    /// <summary>
    /// Formulas hold nothing of a scope, so interpreters on several threads can share them. A text
    /// that fails to parse isn't kept.
    /// </summary>
    static readonly ConcurrentDictionary<string, Formula> known = [];

    /// <summary>
    /// The next letter to read; the parsing methods all move it forward.
    /// </summary>
    int at;

    internal static object Evaluate(string text, Scope scope) => Of(text)(scope);

    /// <summary>
    /// An empty list counts as yes.
    /// </summary>
    internal static bool IsTrue(object value) => value is not (null or 0f or "");

    /// <summary>
    /// There is no conversion: a text of digits is not a number here.
    /// </summary>
    internal static float Number(object value) => value is float number ? number : throw new FormatException($"'{value ?? "none"}' is no number");

    internal static List<object> List(object value) => value as List<object> ?? throw new FormatException($"'{value ?? "none"}' is no list");

    /// <summary>
    /// Rounds to two decimals at most and drops idle zeros: 3 gives 3 and 2.504 gives 2.5.
    /// </summary>
    internal static string Text(object value) => value is float number ? number.ToString("0.##", CultureInfo.InvariantCulture) : value?.ToString();

    static Formula Of(string text) => known.GetOrAdd(text, static text => new Expression(text).Whole());

    Formula Whole()
    {
        var formula = Choice();
        return at == text.Length ? formula : throw Unreadable();
    }

    Formula Choice()
    {
        var test = Rank(0);
        if (!Take("?"))
            return test;
        var yes = Choice();
        Expect(":");
        var no = Choice();
        // Both sides are parsed, but only the chosen one is evaluated, so a recursive call can end
        // here.
        return scope => IsTrue(test(scope)) ? yes(scope) : no(scope);
    }

    /// <summary>
    /// Each rank reads its operands from the next tighter one and groups from the left: 8-3-2 is 3,
    /// and 2^3^2 is 64.
    /// </summary>
    Formula Rank(int rank)
    {
        if (rank == ranks.Length)
            return Signed();
        var result = Rank(rank + 1);
        while (Array.Find(ranks[rank], Take) is { } sign)
        {
            var (left, right) = (result, Rank(rank + 1));
            // Both | and & leave the right side alone when the left decides. They hand on the
            // value itself rather than 1, so a|b gives b where a is none or 0.
            result = sign switch
            {
                "|" => scope => left(scope) is var first && IsTrue(first) ? first : right(scope),
                "&" => scope => IsTrue(left(scope)) ? right(scope) : 0f,
                _ => scope => Apply(sign, left(scope), right(scope)),
            };
        }
        return result;
    }

    /// <summary>
    /// The left side chooses what + means: a list takes only another list, a text takes any value
    /// as text, and a number needs a number. Lists are equal only if they are the same object. The
    /// remainder follows the sign of b, so -1 % 4 is 3.
    /// </summary>
    static object Apply(string sign, object left, object right)
    {
        if (sign is "==" or "!=")
            return Equals(left, right) == (sign == "==") ? 1f : 0f;
        if (sign == "+" && left is List<object> first)
            return first.Concat(List(right)).ToList();
        if (sign == "+" && left is string begun)
            return begun + Text(right);
        float a = Number(left), b = Number(right);
        return sign switch
        {
            "+" => a + b,
            "-" => a - b,
            "*" => a * b,
            "/" => a / b,
            "%" => a - b * MathF.Floor(a / b),
            "^" => MathF.Pow(a, b),
            _ => (sign == "<" ? a < b : sign == ">" ? a > b : sign == "<=" ? a <= b : a >= b) ? 1f : 0f,
        };
    }

    /// <summary>
    /// Signs bind tighter than ^, so -2^2 is 4, but looser than an index, so -a[0] negates the
    /// item.
    /// </summary>
    Formula Signed()
    {
        if (Take("-") && Signed() is var negated)
            return scope => -Number(negated(scope));
        if (Take("!") && Signed() is var denied)
            return scope => IsTrue(denied(scope)) ? 0f : 1f;
        var result = Atom();
        while (Take("["))
        {
            // The index is cut to a whole number; in a list of three, −1 is the last item and 4
            // the second. An empty list ends in a DivideByZeroException, which Interpreter.Run
            // reports.
            var (list, index) = (result, Choice());
            Expect("]");
            // Counting goes round, so that a loop can walk through a few colours for ever.
            result = scope => List(list(scope)) is var all ? all[((int)Number(index(scope)) % all.Count + all.Count) % all.Count] : null;
        }
        return result;
    }

    Formula Atom()
    {
        if (Take("("))
        {
            var inner = Choice();
            Expect(")");
            return inner;
        }
        if (Take("["))
            return Items();
        if (Take("\""))
            return Quoted();
        if (Take("#"))
            return Fixed(SKColor.TryParse("#" + While(char.IsAsciiHexDigit), out var colour) ? colour : throw Unreadable());
        if (While(c => char.IsDigit(c) || c == '.') is { Length: > 0 } digits)
            return Fixed(float.Parse(digits, CultureInfo.InvariantCulture));
        var name = While(c => char.IsLetterOrDigit(c) || c == '_');
        if (name.Length == 0)
            throw Unreadable();
        if (!Take("("))
            return scope => scope[name];
        var arguments = new List<Formula>();
        while (!Take(")"))
        {
            arguments.Add(Choice());
            // Commas may be left out, but then a sign joins its neighbours: f(3 -1) has the one
            // argument 2.
            Take(",");
        }
        return scope => scope.Interpreter.Ask(name, arguments.ConvertAll(argument => argument(scope)));
    }

    Formula Items()
    {
        int start = at;
        // Looks for the bracket that closes this list, stepping over nested ones, and stops just
        // behind it.
        for (int depth = 1; depth > 0; at++)
            depth += at == text.Length ? throw Unreadable() : text[at] == '[' ? 1 : text[at] == ']' ? -1 : 0;
        // Each item is an expression of its own with its own place among the known formulas.
        var items = (Statement.Split(text[start..(at - 1)]) ?? throw Unreadable()).ConvertAll(item => Of(item.TrimEnd(',')));
        return scope => items.ConvertAll(item => item(scope));
    }

    Formula Quoted()
    {
        // Every second part stood in braces: a{n}b splits into a, n and b, and n is evaluated.
        // With braces the result is text even if a number is all they hold.
        var parts = While(c => c != '"').Split('{', '}').Select((part, i) => i % 2 == 0 ? Fixed(part) : Of(part)).ToList();
        Expect("\"");
        return parts.Count == 1 ? parts[0] : scope => string.Concat(parts.Select(part => Text(part(scope))));
    }

    static Formula Fixed(object value) => _ => value;

    string While(Func<char, bool> fits)
    {
        int start = at;
        while (at < text.Length && fits(text[at]))
            at++;
        return text[start..at];
    }

    /// <summary>
    /// Spaces are skipped even when the sign isn't there, which is how Whole gets past blanks at
    /// the end.
    /// </summary>
    bool Take(string sign)
    {
        While(c => c == ' ');
        if (string.CompareOrdinal(text, at, sign, 0, sign.Length) != 0)
            return false;
        at += sign.Length;
        return true;
    }

    void Expect(string sign)
    {
        if (!Take(sign))
            throw Unreadable();
    }

    FormatException Unreadable() => new($"'{text}' can't be read from its letter {at + 1} on");
}
