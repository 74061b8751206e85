/// <summary>What the designer has picked on the board.</summary>
public sealed class EditLevelLogicData
{
    public readonly List<EditLetter> SelectedLetters = [];

    static EditLevelLogicData() => Frame.Resetting += Instance.SelectedLetters.Clear;

    public static EditLevelLogicData Instance { get; } = new();
}
