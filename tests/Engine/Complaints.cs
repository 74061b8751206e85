namespace Tests;

/// <summary>What a checker has to say, whole: xunit's own Assert.Empty cuts long texts off.</summary>
static class Complaints
{
    internal static void None<T>(IEnumerable<T> lines)
    {
        string all = string.Join('\n', lines.Distinct());
        Assert.True(all.Length == 0, all);
    }
}
