using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Something in a view's file that can't be what its writer meant.</summary>
public readonly record struct ViewFault(string File, int Line, string Text)
{
    internal static ViewFault At(XObject where, string text)
        => new(Path.GetFileName(where.BaseUri), (where as IXmlLineInfo).LineNumber, text);

    public override string ToString() => $"{File}({Line}): {Text}";
}
