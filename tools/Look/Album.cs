using System.Diagnostics;
using SkiaSharp;

namespace Look;

/// <summary>
/// Pictures every view at its best: screens before their background, cells where they are at work, effects at their height, things from close by.
/// </summary>
/// <param name="open">Opens a view for a new player.</param>
/// <param name="go">Lets the game go on for some seconds.</param>
public sealed class Album(Film film, Func<string, GameObject> open, Action<double> go, Action<string> say)
{
    const string Town = "TownView", Level = "GameView", Challenge = "ChallengeUI";

    /// <summary>The waits between the moments of which the fullest is taken.</summary>
    static readonly double[] steps = [0.1, 0.15, 0.25, 1];

    readonly Dictionary<string, Shot> backgrounds = [];
    readonly List<string> unseen = [];
    HashSet<string> parts, ofLevels;
    ILookup<Type, string> byClass;
    bool isGood = true;

    /// <returns>Whether nothing went wrong, and every sample showed something.</returns>
    public bool Fill(List<string> views)
    {
        var watch = Stopwatch.StartNew();
        string folder = Path.Combine(AssetBuilder.Builder.Root, "assets", "views", "level");
        ofLevels = [.. Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Select(Path.GetFileNameWithoutExtension)];
        byClass = Views.Names.ToLookup(static view => ClassOf(Views.Template(view)));
        parts = [.. views.Where(static view => !IsScreen(view))];
        foreach (string view in views.Except(parts).OrderBy(static view => view is not (Town or Level or Challenge)).ToList())
            Try(view, TakeScreen);
        foreach (string view in views.Where(parts.Contains))
            Try(view, TakePart);
        if (unseen.Count > 0)
            say($"Nothing of their own to see: {string.Join(", ", unseen)}");
        say($"{views.Count - unseen.Count} pictures in {watch.Elapsed.TotalSeconds:0} s");
        return isGood;
    }

    static bool IsScreen(string view) => view is Town or Level or Challenge || ViewSampleAttribute.Of(view) is not null
        || Views.Template(view).RectTransform is { } rect && rect.AnchorMax - rect.AnchorMin == Vector2.One;

    void Try(string view, Action<string> take)
    {
        try
        {
            take(view);
        }
        catch (Exception fault) when (fault is not LookFault)
        {
            isGood = false;
            say($"{view}: {fault}");
        }
    }

    void TakeScreen(string view)
    {
        open(view);
        go(ViewSampleAttribute.SecondsOf(view));
        using var shot = new Shot();
        if (view is Town or Level or Challenge)
            backgrounds[view] = new();
        if (shot.IsBlank && ViewSampleAttribute.Of(view) is not null)
        {
            isGood = false;
            say($"{view}: its sample shows nothing");
        }
        Save(view, shot, backgrounds.GetValueOrDefault(view.StartsWith(Challenge) ? Challenge : ofLevels.Contains(view) ? Level : Town));
        var shown = new List<GameObject>();
        Nodes.Visit(null, shown.Add);
        foreach (var node in shown)
            if (node.RectTransform is not null && ViewOf(node) is { } part && parts.Contains(part))
                TakeAtWork(part, node);
    }

    /// <summary>A copy bears its view's name until code gives it another; then only its class tells.</summary>
    string ViewOf(GameObject node)
        => node.Name != Nodes.NameOf(node) ? Nodes.NameOf(node) : ClassOf(node) is { } type && byClass[type].ToList() is [var only] ? only : null;

    static Type ClassOf(GameObject node)
    {
        var all = new List<Component>();
        node.GetComponents(all);
        return all.Select(static one => one.GetType()).FirstOrDefault(static type => type.Assembly == typeof(GalleryStage).Assembly);
    }

    /// <summary>A cell as its screen has filled it, unless it is hidden there.</summary>
    void TakeAtWork(string view, GameObject node)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        node.RectTransform.GetWorldCorners(corners);
        if (node.GetComponentInParent<Canvas>()?.RootCanvas.Camera is not { } camera)
            return;
        var (from, to) = (camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]));
        var box = new SKRect(from.X, Screen.Height - to.Y, to.X + 1, Screen.Height - from.Y + 1).Standardized;
        if (!SKRect.Create(-2, -2, Screen.Width + 4, Screen.Height + 4).Contains(box))
            return;
        using var with = new Shot(box);
        var scale = node.Transform.LocalScale;
        node.Transform.LocalScale = new(0.0001f);
        using var without = new Shot(box);
        node.Transform.LocalScale = scale;
        if (!with.IsBlank && !with.IsLike(without) && parts.Remove(view))
            Save(view, with);
    }

    void TakePart(string view)
    {
        using var shot = Fullest(view, false) ?? Fullest(view, true);
        Save(view, shot);
    }

    /// <param name="wakes">Switches on what waits for code to do so.</param>
    /// <returns>Null when nothing was to be seen.</returns>
    Shot Fullest(string view, bool wakes)
    {
        var part = open(view);
        if (!part.Exists())
            return null;
        if (wakes)
            Wake(part);
        // An icon that waits for its picture would be a white square.
        if (part.GetComponentsInChildren<Image>() is [{ Sprite: null } icon] && icon.Color == Color.White)
            icon.Sprite = Assets.Load<Sprite>("coin");
        bool isThing = part.RectTransform is null;
        if (isThing)
        {
            part.Transform.SetParent(null, false);
            part.Transform.LocalScale = Vector3.One;
        }
        // Light is lost against the sky.
        bool sparkles = part.GetComponentInChildren<ParticleSystem>(true) is not null;
        if (sparkles)
            Shot.Sky.Background = new(0.2f, 0.25f, 0.36f);
        Shot best = null;
        int most = 0;
        foreach (double step in sparkles || !isThing ? steps : steps[..1])
        {
            go(step);
            if (isThing && part.Exists())
                Aim(part);
            using var shot = new Shot();
            // What stays is shown as it comes to rest.
            if (shot.IsBlank || shot.Ink < most * 0.7)
                continue;
            best?.Dispose();
            (best, most) = (new(shot.Box), Math.Max(most, shot.Ink));
        }
        return best;
    }

    static void Wake(GameObject part)
    {
        part.GetComponentsInChildren<Transform>(true).ForEach(static node => node.GameObject.SetActive(true));
        part.GetComponentsInChildren<CanvasGroup>().ForEach(static group => group.Alpha = 1);
        part.GetComponentsInChildren<Text>().FindAll(static text => string.IsNullOrEmpty(text.Value)).ForEach(static text => text.Value = "25");
        ParticleSystem.PlayAll(part);
    }

    /// <summary>Turns the world's camera on a thing.</summary>
    static void Aim(GameObject thing)
    {
        var boxes = thing.GetComponentsInChildren<Renderable>().Select(static drawn => drawn.WorldBounds).ToList();
        if (boxes.Count == 0)
            return;
        var (min, max) = (boxes.Select(static box => box.Min).Aggregate(Vector2.Min), boxes.Select(static box => box.Max).Aggregate(Vector2.Max));
        var camera = Shot.Sky;
        (camera.CullingMask, camera.Transform.Position) = (-1, new((min + max) / 2, -100));
        camera.OrthographicSize = Math.Max(3, 0.6f * Math.Max(max.Y - min.Y, (max.X - min.X) * Screen.Height / Screen.Width));
        foreach (var canvas in thing.GetComponentsInChildren<Canvas>().Where(static canvas => canvas.Camera is null))
            canvas.Camera = camera;
    }

    void Save(string view, Shot shot, Shot behind = null)
    {
        if (shot is null or { IsBlank: true })
            unseen.Add(view);
        else
            say(film.Save(view, shot.ToPng(behind)));
    }
}
