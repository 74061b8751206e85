/// <summary>A part of the town's map has its map and its area in one number.</summary>
public static class MapPartNumbers
{
    extension(ComponentUtil)
    {
        /// <summary>The number by which a part is divided into its map and its area.</summary>
        public static int GetMapPartNameBasicNum(MapPartName partName) => (int)partName < 101 ? 10 : 100;
    }

    extension(MapPartName part)
    {
        public int Map => (int)part / ComponentUtil.GetMapPartNameBasicNum(part);
        public int Area => (int)part % ComponentUtil.GetMapPartNameBasicNum(part);
    }
}
