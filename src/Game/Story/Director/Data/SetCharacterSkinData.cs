/// <summary>
/// skinId is stored even if nobody with chaId is on stage.
/// </summary>
public sealed class SetCharacterSkinData
{
    public int chaId;
    public int skinId = -1;
}
