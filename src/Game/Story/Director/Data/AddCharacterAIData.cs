/// <summary>
/// Finish stores both fields in the records without starting the stroll.
/// </summary>
public sealed class AddCharacterAIData
{
    public int chaId = -1;
    public string aiId = "";
}
