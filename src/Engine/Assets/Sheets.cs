namespace Engine;

/// <summary>
/// Gives pictures an end of life. The pixels of a built sheet are unpacked when they are first needed, and freed once no object in a scene, active
/// or not, has shown the sheet for a while. Sprites and templates stay valid throughout, so nobody has to release anything.
/// </summary>
public static class Sheets
{
    /// <summary>Long enough to look into a dialog or the town and come back.</summary>
    public const int IdleSeconds = 20;
    /// <summary>What was read ahead waits longer for the player.</summary>
    const int AheadSeconds = 120;
    const int TicksBetweenSweeps = 2 * Clock.TicksPerSecond;

    static readonly List<Texture> unpacked = [];
    static long ticks;
    static long scannedAt = -1;
    static long drawnAt = -1;

    /// <summary>The sheets whose pixels are in memory.</summary>
    public static Texture[] InMemory
    {
        get
        {
            lock (unpacked)
                return [.. unpacked];
        }
    }

    public static long Bytes => InMemory.Sum(static sheet => 4L * sheet.PixelWidth * sheet.PixelHeight);

    /// <summary>Frees at once what no object has, rather than in a while: to make room before much that is new.</summary>
    public static void FreeUnused()
    {
        foreach (var sheet in InMemory)
            sheet.KeptUntil = -1;
        Sweep();
    }

    /// <summary>Unpacks a sheet that will be wanted soon. For any thread.</summary>
    internal static void ReadAhead(Texture sheet)
    {
        Keep(sheet, AheadSeconds);
        sheet.Unpack();
    }

    /// <summary>A sheet's pixels are wanted now. If they are missing a new screen has come, whose other sheets are unpacked beside this one.</summary>
    internal static void Use(Texture sheet)
    {
        Keep(sheet, IdleSeconds);
        if (!sheet.IsUnpacked && scannedAt != ticks)
            Scan();
    }

    /// <summary>Something new is made, and will be shown in a moment: a row of a list often only when its screen has slid in.</summary>
    internal static void Expect(GameObject made)
    {
        if (IsWatched(2))
            Scan(made);
    }

    /// <summary>The stage is being drawn. A game that nobody watches unpacks nothing in advance.</summary>
    internal static void NoteDrawing() => drawnAt = ticks;

    internal static void Add(Texture sheet)
    {
        lock (unpacked)
            unpacked.Add(sheet);
    }

    internal static void EndTick()
    {
        if (++ticks % TicksBetweenSweeps == 0)
            Sweep();
    }

    static void Sweep()
    {
        Scan();
        lock (unpacked)
            for (int i = unpacked.Count - 1; i >= 0; i--)
                if (unpacked[i].KeptUntil < ticks && unpacked[i].TryFree())
                    unpacked.RemoveAt(i);
        Stage.FreeOnCard();
    }

    static bool IsWatched(int lately) => drawnAt >= 0 && ticks - drawnAt <= lately;

    static void Keep(Texture sheet, int seconds) => sheet.KeptUntil = ticks + seconds * Clock.TicksPerSecond;

    static void Scan()
    {
        scannedAt = ticks;
        for (int i = 0; i < Scenes.Loaded.Count; i++)
            foreach (var root in Scenes.Loaded[i].Roots)
                Scan(root);
    }

    static void Scan(GameObject node)
    {
        foreach (var part in node.Renderables)
        {
            Hold(part switch { Image image => image.Sprite?.Texture, SpriteRenderer world => world.Sprite?.Texture, RawImage raw => raw.Texture, _ => null });
            if (part is ParticleSystem particles)
                foreach (var sprite in particles.Sprites)
                    Hold(sprite?.Texture);
        }
        foreach (var child in node.Transform)
            Scan(child.GameObject);
    }

    /// <summary>What is hidden now may be shown with any frame, which should not have to wait for it.</summary>
    static void Hold(Texture sheet)
    {
        if (sheet is not { IsSheet: true })
            return;
        Keep(sheet, IdleSeconds);
        if (IsWatched(TicksBetweenSweeps))
            sheet.UnpackSoon();
    }
}
