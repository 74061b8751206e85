/// <summary>The settings need to know nothing when they open.</summary>
public sealed class GameSettingNewViewData;
