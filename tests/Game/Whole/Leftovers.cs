using QTK;

namespace Tests;

/// <summary>Whatever is open in one place must be gone soon after the player has come to the next.</summary>
/// <param name="tell">Hears what is still there.</param>
sealed class Leftovers(Action<string> tell)
{
    const float Grace = 0.7f;

    /// <summary>They come and go by themselves, several at a time.</summary>
    static readonly string[] passing =
        ["TipView", "TipSpecialView", "CommonRewardView", "CosplayPressView", "CollectNumberMove", "CosplayRewardView", "NetLoadingView"];

    bool wasInLevel;

    /// <summary>After each start of the game.</summary>
    public void Listen()
    {
        wasInLevel = false;
        EventManager.Instance.AddEventListener(UserEventType.STAGE_TO_HOMESCENE_END, (_, _) =>
        {
            if (wasInLevel)
                Watch("home");
            wasInLevel = false;
        });
        EventManager.Instance.AddEventListener(EventManager.EVENT_SHOW_VIEW, (_, name) => OnShown((string)name));
    }

    void OnShown(string name)
    {
        wasInLevel |= name == "GameUIView";
        if (name is "GameUIView" or "SuccessView")
            Watch(name);
        // Rewards of two kinds may arrive at once. Then one list waits.
        if (name != "CommonReceiveRewardsView" && Rest.Stack.FindAll(static view => !passing.Contains(view)) is [.., var below, var top] && below == top)
            tell($"{name} lies over itself");
    }

    void Watch(string place)
    {
        var old = ViewManager.viewLogicList.Where(view => Rest.IsOpen(view) && IsOfPlace(view)).ToList();
        Tween.After(Grace, () =>
        {
            foreach (var view in old.Where(Rest.IsOpen))
                tell($"{Rest.NameOf(view)} is carried into {place}");
        });
    }

    static bool IsOfPlace(BaseViewLogic view) => view is not (GameViewLogic or GameUIViewLogic or SuccessViewLogic or ChallengeMapLogic)
        && Rest.NameOf(view) is var name && name != "ChallengePreviewView" && !Rest.HomeViews.Contains(name) && !passing.Contains(name);
}
