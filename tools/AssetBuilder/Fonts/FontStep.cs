namespace AssetBuilder.Fonts;

/// <summary>The game's lettering. A family's files each hold some alphabets: text takes every glyph from the first file that has it.</summary>
sealed class FontStep : IStep
{
    static readonly (string Family, string Package, int[] Weights)[] families =
    [
        ("title", "lilita-one", [400]),
        ("read", "baloo-2", [600, 700, 800]),
    ];

    static readonly string[] alphabets = ["latin", "latin-ext"];

    public IEnumerable<Job> Plan(Sources assets)
    {
        // The characters of the developer menu: only its console reads them.
        yield return new("debug-font", [], output =>
        {
            const string path = "fonts/debug.ttf";
            output.Write(path, Woff.Unpack(Packages.PathOf("@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff")));
            output.Add(new("debug-font", "debug-font", path));
        });
        foreach (var (family, package, weights) in families)
            foreach (int weight in weights)
                foreach (var alphabet in alphabets)
                {
                    var name = $"{package}-{alphabet}-{weight}";
                    yield return new(name, [], output =>
                    {
                        var path = $"fonts/{name}.ttf";
                        output.Write(path, Woff.Unpack(Packages.PathOf($"@fontsource/{package}/files/{name}-normal.woff")));
                        output.Add(new(name, "font", path, Data: $"{family};{weight};{alphabet}"));
                    });
                }
    }
}
