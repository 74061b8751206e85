/// <summary>
/// chaId leaves the town and is stored as no longer showing.
/// </summary>
public sealed class RemoveCharacterData
{
    public int chaId = -1;
}
