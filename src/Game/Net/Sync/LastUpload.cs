using System.Diagnostics;

/// <summary>The player has left: what waits for the server still goes there, if it answers in time. Another computer may be next.</summary>
public static class LastUpload
{
    const double MostSeconds = 2;

    public static void Send()
    {
        bool isOver = false;
        // What the next start would pay is paid now: the next start may be another computer's.
        Player.itemDataModel?.PayAllOwed();
        ServerManager.Instance.SendDataBack(_ => isOver = true);
        for (var watch = Stopwatch.StartNew(); !(isOver && !NetManager.Instance.IsSending) && watch.Elapsed.TotalSeconds < MostSeconds; Thread.Sleep(1))
            Frame.Tick();
    }
}
