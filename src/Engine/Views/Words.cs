using System.Text;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// What an element is made of, the strongest first: itself, the piece it includes, its styles. It knows what "{name}" stands for
/// in the weaker ones: an attribute of a stronger one.
/// </summary>
sealed class Words(List<XElement> layers, Scope around)
{
    internal int Count => layers.Count;
    internal XElement this[int layer] => layers[layer];

    /// <summary>An attribute's value with everything filled in; null when no layer has it.</summary>
    internal string Get(string name) => Get(name, layers.Count);

    internal string Get(string name, int below)
    {
        for (int i = 0; i < below; i++)
            if (layers[i].Attribute(name) is { } found)
                return Fill(found.Value, i);
        return null;
    }

    /// <summary>The text of an attribute that stands on one of the layers.</summary>
    internal string Fill(string text, int layer) => layer == 0 ? around.Fill(text) : Scope.Fill(text, this, layer);

    /// <summary>Where the elements inside a layer stand.</summary>
    internal Scope Within(int layer) => layer == 0 ? around : new(this, layer);

    /// <summary>A piece or style has the name in braces: there the value goes, and not to the element itself.</summary>
    internal bool IsParameter(string name, int layer)
    {
        for (int i = Math.Max(1, layer); i < layers.Count; i++)
            if (ViewFile.OpeningsOf(layers[i]) is var open && (open.Inside.Contains(name) || i > layer && open.Own.Contains(name)))
                return true;
        return false;
    }

    internal bool IsOverridden(XName name, int layer)
    {
        for (int i = 0; i < layer; i++)
            if (layers[i].Attribute(name) is not null && !IsParameter(name.LocalName, i))
                return true;
        return false;
    }
}

/// <summary>Where an element stands: in a view's own file, or in a piece or style that came in as a layer of another element.</summary>
readonly record struct Scope(Words Words, int Layer)
{
    internal string Fill(string text) => Fill(text, Words, int.MaxValue);

    internal static string Fill(string text, Words words, int below)
    {
        if (!text.Contains('{'))
            return text;
        var filled = new StringBuilder();
        int at = 0;
        while (text.IndexOf('{', at) is >= 0 and var open && text.IndexOf('}', open) is >= 0 and var close)
        {
            var slot = text.AsSpan(open + 1, close - open - 1);
            filled.Append(text, at, open - at);
            if (slot.Length > 0 && char.IsAsciiLetter(slot[0]))
                filled.Append(Value(slot.ToString(), words, below));
            else
                filled.Append(text, open, close + 1 - open);
            at = close + 1;
        }
        return filled.Append(text, at, text.Length - at).ToString();
    }

    /// <summary>"name", or "name|what stands there without it".</summary>
    static string Value(string slot, Words words, int below)
    {
        int bar = slot.IndexOf('|');
        return words?.Get(bar < 0 ? slot : slot[..bar], Math.Min(below, words.Count)) ?? (bar < 0 ? "" : slot[(bar + 1)..]);
    }
}
