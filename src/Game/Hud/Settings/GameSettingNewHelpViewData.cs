/// <summary>What the player wants to read.</summary>
public sealed class GameSettingNewHelpViewData
{
    public enum Page { About, Help, Privacy, Terms }

    public Page page;
}
