/// <summary>A tile of the dice game's board.</summary>
public sealed class RichmanMapVO
{
    public int idx;
    /// <summary>Row, counted from the bottom, and column.</summary>
    public string mapId = "";
    public int mapType;
    public int posX;
    public int posY;
    public string img = "";
    public int flip;
}
