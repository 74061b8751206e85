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

    public string GetMapName() => "TownMap_" + id;
    public string GetAreaName() => $"TownMap_{id}_part_{areaID}";

    public Rect GetCameraMoveRect()
    {
        string[] parts = cameraMoveRect.Split(';', StringSplitOptions.RemoveEmptyEntries);
        if (Array.ConvertAll(parts, part => float.TryParse(part, CultureInfo.InvariantCulture, out float n) ? n : 0) is [var x, var y, var width, var height])
            return new(x, y, width, height);
        QTK.Log.W("cameraMoveRectData...数据错误 (the area's camera frame can't be read)");
        return default;
    }
}
