/// <summary>
/// A posId of 0, the default, means left; any other number means right.
/// </summary>
public sealed class AddPotraitData
{
    public int chaId = -1;
    public int posId;
}
