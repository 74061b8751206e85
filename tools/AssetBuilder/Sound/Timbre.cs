namespace AssetBuilder.Sound;

/// <summary>What struck, plucked and blown things sound like: their overtones, and how much sooner each dies than the lowest.</summary>
static class Timbre
{
    static readonly Dictionary<string, (double Ratio, double Gain, double Life)[]> partials = new()
    {
        ["sine"] = [(1, 1, 1)],
        ["soft"] = [(1, 1, 1), (2, 0.18, 0.7), (3, 0.06, 0.5)],
        ["reed"] = [(1, 1, 1), (2, 0.1, 0.9), (3, 0.4, 0.8), (5, 0.15, 0.6), (7, 0.05, 0.5)],
        ["bell"] = [(1, 1, 1), (2, 0.35, 0.8), (2.76, 0.4, 0.5), (5.4, 0.22, 0.25), (8.93, 0.1, 0.12)],
        ["glass"] = [(1, 1, 1), (2.32, 0.45, 0.6), (4.25, 0.3, 0.35), (6.63, 0.16, 0.2), (9.38, 0.08, 0.12)],
        ["wood"] = [(1, 1, 1), (2.6, 0.3, 0.35), (4.95, 0.22, 0.18), (8.1, 0.1, 0.1)],
        ["coin"] = [(1, 1, 1), (1.5, 0.55, 0.9), (2.74, 0.5, 0.6), (3.76, 0.35, 0.5), (5.1, 0.3, 0.3), (7.2, 0.18, 0.2)],
        ["skin"] = [(1, 1, 1), (1.59, 0.5, 0.5), (2.14, 0.3, 0.35), (2.65, 0.2, 0.25)],
    };

    public static bool Has(string name) => partials.ContainsKey(name);
    public static (double Ratio, double Gain, double Life)[] Of(string name) => partials[name];
}
