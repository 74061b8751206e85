/// <summary>The order in which dialogs open by themselves.</summary>
public sealed class MainPopAutoBoardOrderVO
{
    public int Id;
    public int BoardId;
    public int Screen;
}
