using QTK;

/// <summary>How a story character stands in the town, from one run of the game to the next.</summary>
public sealed class CharacterVO : BaseVO
{
    public bool isLeading = true;
    public bool isShowing;
    /// <summary>The stroll that it follows; empty for none.</summary>
    public string aiId = "";
    /// <summary>x and y are its place, z is its facing in degrees.</summary>
    public Vector3 chaPos;
    public int skinId = -1;
    /// <summary>The actions for standing and walking; -1 for those of its row.</summary>
    public int waitId = -1;
    public int walkId = -1;
}
