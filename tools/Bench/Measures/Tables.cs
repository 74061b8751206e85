namespace Bench;

/// <summary>The tables are read in one frame of the loading screen.</summary>
sealed class Tables : IMeasure
{
    public string Name => "Tables and texts";

    public void Run(Report report)
    {
        Opening.ReadContent();
        // The runtime takes a few hundred rounds to compile the reader at its best. The first round is a part of "Start".
        report.Add("read all", Watch.Each(100, StaticDataManager.instance.LoadAllStaticData, 300), 5);
        report.Add("look a constant up", Watch.Each(100, static () =>
        {
            for (int i = 0; i < 1000; i++)
                StaticDataManager.instance.getConfigConstant("GamePropErrorNum", null);
        }), 0.2);
    }
}
