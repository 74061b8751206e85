using System.Globalization;

/// <summary>An area of a map; area 0 is the map itself. The id is the map's.</summary>
public sealed class ITownMapArea : IStoryBaseData
{
    public int areaID;
    public AreaUnLockType unlockType;
    public int unlockNumber;
    public int aiAreaID;
    public float maxCameraScale;
    /// <summary>What the camera may show, in world units: "x;y;width;height".</summary>
    public string cameraMoveRect = "";
    public int enterMapPosSlotID;
    public int enterAreaPosSlotID;
    public int prosperityPlus;
    public int hotUpdateArea;
    /// <summary>Open from the start, and part of the map's own template.</summary>
    public bool defalutUnLock;
    public bool isUnLock;

    string ownMapName;
    string ownAreaName;
    Rect? moveRect;

    public string mapName { get => ownMapName ??= "TownMap_" + id; set => ownMapName = value; }
    public string areaName { get => ownAreaName ??= $"TownMap_{id}_part_{areaID}"; set => ownAreaName = value; }
    public Rect cameraMoveRectData => moveRect ??= ReadRect();

    Rect ReadRect()
    {
        float[] numbers = Array.ConvertAll(cameraMoveRect.Split(';'), part => float.TryParse(part, CultureInfo.InvariantCulture, out float n) ? n : 0);
        return numbers is [var x, var y, var width, var height] ? new(x, y, width, height) : default;
    }
}
