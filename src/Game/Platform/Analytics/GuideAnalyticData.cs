/*
 * Holds one guide's identity and times, and writes them as the JSON values of its start or end
 * event; the field names serve as the keys.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>What is told of a guide when it starts and ends.</summary>
public class GuideAnalyticData : QTK.BaseVO
{
    public string g_tutorial_type;
    public string g_tutorial_scene;
    public int g_tutorial_id;
    public int g_tutorial_level_id;
    public int g_tutorial_step;
    public int g_tutorial_time;
    public string guide_name;
    public long guide_begin_time;
    public long guide_end_time;
    /// <summary>Its end has been told.</summary>
    public bool IsAnalytic;

    public string GetDataDicToString(bool hasTime)
    {
        var values = JObject.FromObject(new { g_tutorial_type, g_tutorial_scene, g_tutorial_id, g_tutorial_level_id, g_tutorial_step });
        // Both times must be set before this is asked for: 1000 and 1042 give 42, which is also
        // kept in the field.
        if (hasTime)
            values[nameof(g_tutorial_time)] = g_tutorial_time = (int)(guide_end_time - guide_begin_time);
        return values.ToString(Formatting.None);
    }
}
