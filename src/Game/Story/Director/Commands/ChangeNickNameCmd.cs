/// <summary>Waits until the player has given a name.</summary>
public sealed class ChangeNickNameCmd : DirectorCmd<ChangeNickNameData>
{
    protected override void Run() => Player.userDataModel.SetCharacterName(false, Done);
}
