/// <summary>Look-ups in the table of maps and areas. A map id below 1 means the map that is shown.</summary>
public static class TownAreas
{
    const string MapPrefix = "TownMap_";

    extension(TownMapCtrl town)
    {
        // Map 1 gives 2, and any other map gives 1.
        public int GetNewTownIDByMapID() => town.GetCurTownMapID() == 1 ? 2 : 1;
        public Dictionary<int, List<ITownMapArea>> GetTownMapDic() => StoryDataManager.Instance.townMapDic;
        public List<ITownMapArea> GetTownMapAreaListByMapID(int mapID) => town.GetTownMapDic().GetValueOrDefault(mapID);
        // The table is searched by the built name, such as "TownMap_2" for key 2. With no match,
        // FirstOrDefault gives an empty pair, whose Value is null.
        public List<ITownMapArea> GetTownMapAreaListByMapName(string mapName)
            => town.GetTownMapDic().FirstOrDefault(map => MapPrefix + map.Key == mapName).Value;

        /// <summary>A map's areas without a last one that brings no prosperity; null when none is left.</summary>
        public List<ITownMapArea> GetValidAreadListByMapID(int mapID)
        {
            // The spread makes a new list, so the removal below leaves the table's own list as it
            // was. An unknown map starts out empty and ends as null.
            List<ITownMapArea> areas = [.. town.GetTownMapAreaListByMapID(mapID) ?? []];
            if (areas is [.., { prosperityPlus: < 1 }])
                areas.RemoveAt(areas.Count - 1);
            return areas.Count > 0 ? areas : null;
        }

        // Null for a map that is not in the table, but an empty array when none of its areas has
        // an id above 0.
        public int[] GetAiAreaIDArrayByMapID(int mapID)
            => town.GetTownMapAreaListByMapID(mapID)?.Select(static area => area.aiAreaID).Where(static id => id > 0).ToArray();

        public ITownMapArea GetTownMapAreaByAreaID(int mapID, int areaID) => AreasOf(town, mapID)?.Find(area => area.areaID == areaID);
        public ITownMapArea GetTownMapAreaByAreaName(int mapID, string areaName) => AreasOf(town, mapID)?.Find(area => area.GetAreaName() == areaName);
        // Only the area is taken from the part; the map comes from mapID alone. R2_Beach1 (208)
        // looks for area 8 in whichever map is given.
        public ITownMapArea GetTownMapAreaByMapPartName(int mapID, MapPartName partName) => town.GetTownMapAreaByAreaID(mapID, partName.Area);
        public ITownMapArea GetTownMapAreaByAiAreaID(int mapID, int aiAreaID) => AreasOf(town, mapID)?.Find(area => area.aiAreaID == aiAreaID);

        // The test for a positive map matters: an unknown id yields -1, which the look-up by map
        // would otherwise take for the map that is shown.
        public ITownMapArea GetTownMapAreaByAiAreaID(int aiAreaID)
            => town.GetMapIDByAiAreaID(aiAreaID) is > 0 and var map ? town.GetTownMapAreaByAiAreaID(map, aiAreaID) : null;

        public int GetMapIDByAiAreaID(int aiAreaID) => StoryDataManager.Instance.townMapAiDic.GetValueOrDefault(aiAreaID, -1);

        /// <summary>Map and area in one number, as in <see cref="MapPartName"/>.</summary>
        public int GetMapNameByMapIDAreaID(int mapID, int areaID) => areaID + mapID * (areaID < 10 ? 10 : 100);

        /// <summary>The name of a part's template.</summary>
        /// <param name="sortNum">Its area.</param>
        public string GetMapPartNameByEnum(MapPartName part, out int sortNum)
        {
            int area = sortNum = part.Area;
            var areas = town.GetTownMapAreaListByMapID(part.Map);
            // Area 0 stands for the map as a whole, so R2_Part (20) takes the map name from the
            // first row of map 2, while R2_Hall (22) takes the name of area 2.
            return area == 0 ? areas?[0].GetMapName() : areas?.Find(row => row.areaID == area)?.GetAreaName();
        }

        /// <summary>"TownMap_1_part_3" is 103.</summary>
        public int GetAiAreaIDByMapPartName(string partName)
            => int.TryParse((partName ?? "").Replace(MapPrefix, "").Replace("_part_", "0"), out int id) ? id : -1;

        // Reads a single digit after the prefix: "TownMap_2_part_3" gives 2. Null, an empty name
        // or another first character gives -1.
        public int GetMapIDByMapPartName(string partName)
            => (partName ?? "").Replace(MapPrefix, "") is [>= '0' and <= '9' and var digit, ..] ? digit - '0' : -1;

        /// <summary>The maps of which a part is open.</summary>
        public List<int> GetUnLockAllMap()
            => [.. town.GetTownMapDic().Keys.Where(static map => Player.townModel.GetMapPartsByTownID(map) is { Count: > 0 })];
    }

    /// <summary>
    /// Only look-ups of a single area pass through here and so accept an id below 1; the methods
    /// that return lists use the id as it is.
    /// </summary>
    static List<ITownMapArea> AreasOf(TownMapCtrl town, int mapID) => town.GetTownMapAreaListByMapID(mapID < 1 ? town.GetCurTownMapID() : mapID);
}
