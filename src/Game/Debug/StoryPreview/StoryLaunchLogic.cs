/*
 * Runs the start-up steps that the story preview needs, in a fixed order: logging, sound switches,
 * the player's profile, the story engine and, a moment later, the town with its preview buttons.
 * StoryMain adds it to the root object and calls LaunchGame once the store, camera and audio
 * container are ready.
 */
using QTK;

/// <summary>Reads tables and models for the story preview, and shows the town.</summary>
public sealed class StoryLaunchLogic : EventTarget
{
    public void LaunchGame()
    {
        Logger.IsEnabled = true;
        LevelStage.Prepare();
        LogHelper.CreateLogFile();
        if (GameConst.GAME_MODE != GameConstMode.RELEASE)
            DebugConsole.Open();
        AudioManager.Instance.SetMusicSwitch(UserDefault.Instance.IsMusicOn());
        AudioManager.Instance.SeEffectSwitch(UserDefault.Instance.IsEffectOn());
        var profile = Player.userDataModel;
        // Comes before the names are set, so that initialising can't replace them.
        profile.InitUserData();
        (profile.UserName, profile.PetName) = ("Orvia", "Biscuit");
        // Authors have seen the journey to the coast.
        Player.townModel.SaveItem(TownModel.FIRST_ENTER_R2_MAP, "1");
        QZStoryManager.Instance.InitStoryEngine();
        QZStoryManager.IS_TEST = true;
        // Delayed so that the caller's own start-up finishes before the town opens.
        this.After(0.01, static () =>
        {
            ViewManager.Instance.ShowView<TownViewLogic>(null, ViewManager.ViewLayer.GAME, false);
            Views.Create("StoryPreviewButtons", ViewManager.Instance.normal.Transform);
        });
    }
}
