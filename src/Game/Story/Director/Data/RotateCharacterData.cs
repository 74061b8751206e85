/// <summary>
/// Finish stores rotation as the final angle even if no turn has run.
/// </summary>
public sealed class RotateCharacterData
{
    public int chaId = -1;
    public float rotation;
    public float speed;
    public int Ease;
    public bool isWait;
    public string CmdName = "RotateCharacter";
}
