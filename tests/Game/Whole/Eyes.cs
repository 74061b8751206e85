using Look;

namespace Tests;

/// <summary>What a robot sees that no player should: a board that doesn't show, or a button that answers while nobody can see it.</summary>
sealed class Eyes
{
    /// <summary>Seconds that a button may take to fade in or out.</summary>
    const double Blink = 0.35;

    /// <summary>Buttons that don't show, and since when.</summary>
    Dictionary<Button, double> ghosts = [];

    /// <returns>Null while all is well.</returns>
    public string FindFault()
    {
        var now = TouchMap.Reachable().Select(found => found.Button).Where(button => button.IsInteractable() && !Sight.Shows(button.GameObject));
        ghosts = now.ToDictionary(button => button, button => ghosts.GetValueOrDefault(button, Clock.Time));
        if (ghosts.FirstOrDefault(ghost => Clock.Time - ghost.Value > Blink).Key is { } unseen)
            return $"{Nodes.PathOf(unseen.GameObject)} answers and can't be seen.";
        if (!Regular.IsInLevel)
            return null;
        // Once words are found, some cells turn or appear.
        var board = GuideManager.Instance.mGameViewLogic.nowPlane;
        return board.GetPlaneLogicData().GetFillWords().Count == 0 ? Sight.FaultsOf(board).FirstOrDefault() : null;
    }
}
