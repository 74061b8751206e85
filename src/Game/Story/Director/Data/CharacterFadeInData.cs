/// <summary>
/// isWait holds the script for the fade only if chaId is an actor.
/// </summary>
public sealed class CharacterFadeInData
{
    public int chaId = -1;
    public bool isWait;
    public float duration = 1;
}
