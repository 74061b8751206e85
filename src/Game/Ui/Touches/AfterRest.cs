using QTK;

/// <summary>
/// Lets a button come only when the fingers have rested for a moment. It is for what opens by itself where one has been tapping:
/// those taps were meant for what was there before.
/// </summary>
public sealed class AfterRest : Component
{
    const float RestSeconds = 0.6f, FadeSeconds = 0.2f;

    float rest;

    CanvasGroup Group => field ??= GameObject.GetOrAdd<CanvasGroup>();

    /// <summary>A press beside the button was plainly meant for what is there now.</summary>
    public void Come() => Group.BlocksRaycasts = true;

    protected override void OnEnable()
    {
        rest = 0;
        (Group.Alpha, Group.BlocksRaycasts) = (0, false);
    }

    protected override void OnFrame()
    {
        if (Group.BlocksRaycasts)
        {
            Group.Alpha = Math.Min(1, Group.Alpha + Clock.Delta / FadeSeconds);
            return;
        }
        rest = Input.TouchCount > 0 ? 0 : rest + Clock.Delta;
        Group.BlocksRaycasts = rest >= RestSeconds;
    }
}
