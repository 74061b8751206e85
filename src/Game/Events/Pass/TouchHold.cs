using QTK;

/// <summary>Keeps touches away while something moves. It may be taken and given back any number of times.</summary>
sealed class TouchHold
{
    bool isHeld;

    public void Take()
    {
        if (!isHeld)
            ViewManager.Instance.HoldTouchMask(this);
        isHeld = true;
    }

    public void Release()
    {
        if (isHeld)
            ViewManager.Instance.ReleaseTouchMask(this);
        isHeld = false;
    }
}
