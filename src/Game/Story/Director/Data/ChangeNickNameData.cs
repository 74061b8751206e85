/// <summary>
/// Has no fields, since the name comes from the player.
/// </summary>
public sealed class ChangeNickNameData;
