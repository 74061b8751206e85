/// <summary>Something to do during a timed event.</summary>
public sealed class ISceneSubEventVO
{
    public int id = 1;
    [TextKey] public string name = "SubEvents";
    /// <summary>
    /// SenceSubEventMap is keyed by this column and not by id, so it has to tell the rows apart.
    /// </summary>
    public int type = 1;
    [Picture] public string bubbleIcon = "";
    [Picture] public string icon = "";
    public int prosperity = 3;
    public int time = 3;
    public int energy = 3;
    public int action = 11;
}
