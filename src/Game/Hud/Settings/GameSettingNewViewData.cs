public sealed class GameSettingNewViewData
{
    /// <summary>The menu that opened the settings.</summary>
    public MainMenuCatalogViewLogic mainMenuLogic;
}
