using System.Globalization;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Where the window stands. Kept for the next start.</summary>
readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool Maximized, bool FullScreen)
{
    const float ShareOfScreen = 0.93f;

    /// <summary>Of the room that is left, the share above the window: its title needs it.</summary>
    const float ShareAbove = 0.8f;

    static string File => DataFolder.File("window.txt");

    /// <summary>The place of the last time if it still lies on a screen, else the middle of the main screen at a good size for it.</summary>
    public static WindowPlace Read()
    {
        try
        {
            if (System.IO.File.Exists(File) && Parse(System.IO.File.ReadAllText(File)) is { } last && last.IsOnScreen())
                return last;
        }
        catch (IOException fault)
        {
            Logger.Warning($"[Window] {fault.Message}");
        }
        return First();
    }

    public void Write()
    {
        try
        {
            System.IO.File.WriteAllText(File, ToText());
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Logger.Warning($"[Window] {fault.Message}");
        }
    }

    public string ToText() => string.Create(CultureInfo.InvariantCulture, $"{X} {Y} {Width} {Height} {(Maximized ? 1 : 0)} {(FullScreen ? 1 : 0)}");

    public static WindowPlace? Parse(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var n = new int[6];
        for (int i = 0; i < n.Length; i++)
            if (i >= parts.Length || !int.TryParse(parts[i], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out n[i]))
                return null;
        return n[2] < GameWindow.LeastWidth || n[3] < GameWindow.LeastHeight ? null : new(n[0], n[1], n[2], n[3], n[4] == 1, n[5] == 1);
    }

    /// <summary>An upright window that leaves room for its frame and the system's bars.</summary>
    static unsafe WindowPlace First()
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
            return new(0, 0, 480, 852, false, false);
        float height = Math.Min(room.h * ShareOfScreen, room.w * ShareOfScreen * Canvas.DesignSize.Y / Canvas.DesignSize.X);
        int width = (int)(height * Canvas.DesignSize.X / Canvas.DesignSize.Y);
        return new(room.x + (room.w - width) / 2, room.y + (int)((room.h - height) * ShareAbove), width, (int)height, false, false);
    }

    /// <summary>Enough of the title must be in reach to take hold of it.</summary>
    unsafe bool IsOnScreen()
    {
        using var screens = SDL_GetDisplays();
        for (int i = 0; i < (screens?.Count ?? 0); i++)
        {
            SDL_Rect room;
            if (SDL_GetDisplayUsableBounds(screens[i], &room)
                && X + Width > room.x + 80 && X < room.x + room.w - 80 && Y >= room.y - 10 && Y < room.y + room.h - 80
                && Width <= room.w + 20 && Height <= room.h + 20)
                return true;
        }
        return false;
    }
}
