/*
 * Times how long a large screen takes to be copied from a template, put on the canvas and ticked
 * once. Run fills the template with copies of one part, using Count to know its size, and
 * Watch.Each then repeats the work.
 */
namespace Bench;

/// <summary>A screen of three hundred nodes, from its template to the end of its first tick.</summary>
sealed class Templates : IMeasure
{
    const int Nodes = 300;
    const string Part = "GalleryTask";

    public string Name => "Templates";

    public void Run(Report report)
    {
        GalleryStage.Open(Part);
        var canvas = GameObject.Find("Canvas").Transform;
        var template = GameObject.Prototype("Screen", true);
        int count = 1;
        // Only whole parts are added, so the count can pass 300: parts of 70 nodes would end at
        // 351.
        while (count < Nodes)
            count += Count(EngineObject.Instantiate(Views.Template(Part), template.Transform).Transform);

        GameObject shown = null;
        var times = Watch.Each(200, () =>
        {
            // Removing the previous copy falls within the measured time.
            if (shown is not null)
                EngineObject.DestroyNow(shown);
            shown = EngineObject.Instantiate(template, canvas);
            Frame.Tick();
        });
        report.Add($"copying and showing {count} nodes", times, 2);
    }

    static int Count(Transform top)
    {
        int count = 1;
        foreach (Transform child in top)
            count += Count(child);
        return count;
    }
}
