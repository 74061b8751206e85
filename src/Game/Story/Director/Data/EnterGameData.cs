/// <summary>
/// The record behind a script line that leads into a level.
/// </summary>
public sealed class EnterGameData
{
    public int Level = 1;
}
