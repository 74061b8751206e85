namespace QTK;

/// <summary>Passes the back key on to the views.</summary>
public sealed class BackPressedTrigger : Component
{
    protected override void OnFrame()
    {
        if (Input.KeyDown(Key.Escape))
            BackPressed();
    }

    public void BackPressed() => ViewManager.Instance.OnBackPressed();
}
