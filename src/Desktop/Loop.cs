namespace Desktop;

/// <summary>Keeps the game going: takes in what the player did, lets time pass, shows the picture, and sleeps until the next one is due.</summary>
sealed class Loop(GameWindow window)
{
    const int RestMilliseconds = 200;

    readonly Pace pace = new();
    bool waited;

    public void Run()
    {
        while (!window.IsClosed && !Device.Current.IsQuitting)
            Step();
        window.Hide();
        Frame.Pause(true);
        LastUpload.Send();
    }

    /// <summary>Shows the next picture, or sleeps because none is due.</summary>
    public void Step()
    {
        window.TakeEvents(0);
        if (Frame.IsPaused)
            Phone.Handset.Current?.Notices.ShowDue();
        waited = !Frame.Advance(pace.Next(!waited && window.HasSteadyScreen));
        if (waited)
            Rest();
        else if (!window.IsHidden)
            window.Draw();
    }

    /// <summary>Sleeps up to the next tick. What the player does meanwhile is taken in at once, but waits for the tick.</summary>
    void Rest()
    {
        if (Frame.IsPaused)
        {
            window.TakeEvents(RestMilliseconds);
            return;
        }
        int milliseconds = (int)(Frame.UntilTick * 1000);
        if (milliseconds > 0)
            window.TakeEvents(milliseconds);
        else
            Thread.Yield();
    }
}
