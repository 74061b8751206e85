/// <summary>How the boards of the open level lie.</summary>
public enum StageType { None, Multiple_Cube, Multiple_Tile, Multiple_Fan, Single }
