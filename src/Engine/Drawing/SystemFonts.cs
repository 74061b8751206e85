using SkiaSharp;

namespace Engine;

/// <summary>Letters of alphabets that the game has none for, from whatever fonts the machine has: a player may be called Мария.</summary>
static class SystemFonts
{
    static readonly string[] endings = [".ttf", ".otf", ".ttc"];
    // The game writes in bold, upright letters without serifs.
    static readonly string[] unlike = ["Italic", "Oblique", "Mono", "Serif", "Condensed", "Thin", "Light"];

    static readonly List<FontFile> opened = [];
    static Queue<string> files;

    /// <summary>Null when no font has the character.</summary>
    internal static FontFile Find(int character)
    {
        if (SKFontManager.Default.MatchCharacter(character) is { } match)
            return new FontFile(match);
        if (opened.Find(f => f.Has(character)) is { } known)
            return known;
        // Where the drawing library cannot ask the system, the files are looked through, each once.
        files ??= new(Folders().Where(Directory.Exists).SelectMany(Files).OrderBy(Unlikeness));
        while (files.TryDequeue(out var path))
        {
            if (SKTypeface.FromFile(path) is not { } typeface)
                continue;
            var file = new FontFile(typeface);
            opened.Add(file);
            if (file.Has(character))
                return file;
        }
        return null;
    }

    static IEnumerable<string> Folders()
    {
        if (!OperatingSystem.IsLinux())
            return [];
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        return ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".fonts"), Path.Combine(home, ".local/share/fonts")];
    }

    static IEnumerable<string> Files(string folder)
        => Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true })
            .Where(f => endings.Contains(Path.GetExtension(f)));

    static int Unlikeness(string path)
    {
        string name = Path.GetFileName(path);
        return unlike.Count(name.Contains) * 2 + (name.Contains("Bold") ? 0 : 1);
    }
}
