namespace Phone;

/// <summary>Something of the phone's that lies over the game until the player answers it, once.</summary>
public class Sheet : Component
{
    const double FadeSeconds = 0.15;

    GameObject screen;
    Action<bool> answered;

    public bool IsAnswered { get; private set; }

    internal void Begin(GameObject screen, Action<bool> answered) => (this.screen, this.answered) = (screen, answered);

    /// <summary>The green button; for a video, its end.</summary>
    public virtual void Confirm() => Close(true);

    /// <summary>Cancel, the cross, or the back key.</summary>
    public virtual void Decline() => Close(false);

    /// <summary>It fades, and takes the touches until it is gone.</summary>
    protected void Close(bool isYes)
    {
        if (IsAnswered)
            return;
        IsAnswered = true;
        Pointers.Selected = null;
        GameObject.GetOrAdd<CanvasGroup>().FadeTo(0, FadeSeconds).SetUnscaled().OnComplete(() => Destroy(screen ?? GameObject));
        answered?.Invoke(isYes);
    }
}
