using QTK;

/// <summary>The player goes somewhere else: into a level, home, to the challenge's map. What was open in the old place closes.</summary>
public static class PlaceChange
{
    /// <summary>Home, or the challenge's map if that lies over it.</summary>
    public static void ToHome()
    {
        var place = Player.challengeLevelModel.ChallengeIsOpen ? CurrentSceneType.None : CurrentSceneType.MAIN;
        if (MainPopManager.Instance.currentSceneType != place)
            To(place);
    }

    public static void To(CurrentSceneType place)
    {
        var popups = MainPopManager.Instance;
        bool wasLoading = popups.currentSceneType == CurrentSceneType.LOADING;
        // What closes may ask for the next pop-up, which belongs to no place that the player leaves.
        popups.currentSceneType = CurrentSceneType.None;
        if (!wasLoading)
            ViewManager.Instance.CloseDialogs();
        popups.currentSceneType = place;
    }
}
