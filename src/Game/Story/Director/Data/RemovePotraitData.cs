/// <summary>
/// Names who leaves the conversation; AddPotraitData names who joins it.
/// </summary>
public sealed class RemovePotraitData
{
    public int chaId = -1;
}
