public sealed class ChooseLanguageViewData
{
    /// <summary>Closes too when the language changes.</summary>
    public MainMenuCatalogViewLogic mainMenuLogic;
}
