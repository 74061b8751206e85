using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads what <see cref="Assets.PathOf"/> names, whether it lies on its own or in a bundle. For any thread.</summary>
static class AssetFile
{
    static readonly XmlReaderSettings xml = new() { IgnoreWhitespace = true };
    static AssetBundle[] bundles = [];

    internal static void Add(AssetBundle bundle) => bundles = [.. bundles, bundle];
    internal static void ForgetBundles() => bundles = [];

    internal static Stream Open(string path)
    {
        foreach (var bundle in bundles)
            if (path.StartsWith(bundle.Root, StringComparison.Ordinal))
                return bundle.Open(path[bundle.Root.Length..]);
        return File.OpenRead(path);
    }

    internal static byte[] ReadBytes(string path)
    {
        using var file = Open(path);
        byte[] bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    internal static string ReadText(string path)
    {
        using var text = new StreamReader(Open(path));
        return text.ReadToEnd();
    }

    internal static XElement ReadXml(string path, LoadOptions options = LoadOptions.None)
    {
        using var file = Open(path);
        using var reader = XmlReader.Create(file, xml, path);
        return XDocument.Load(reader, options).Root;
    }
}
