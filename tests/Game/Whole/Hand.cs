using System.Text.RegularExpressions;
using Look;
using QTK;

namespace Tests;

/// <summary>All that a robot may do: tap, draw and press Escape.</summary>
static class Hand
{
    public static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    /// <summary>The screens that are open, the uppermost last.</summary>
    public static IEnumerable<string> Screens => ViewManager.Instance.canvas.Transform.Children.SelectMany(layer => layer.Children)
        .Where(view => view.GameObject.ActiveInTree && view.GetComponent<BaseViewLogic>() is not null).Select(view => Nodes.NameOf(view.GameObject));

    /// <summary>A press lasts for some frames, beside the middle, and slips.</summary>
    public static void Tap(Vector2 place)
    {
        var at = place + Off(3);
        Input.Press(at);
        for (int frames = Rng.Shared.Next(2, 16); frames > 0; frames--)
            Frame.Tick();
        Input.MoveTo(at += Off(5));
        Frame.Tick();
        Input.Release(at);
        Frame.Tick();
    }

    /// <summary>Beside the middles, and round the corners.</summary>
    public static void Draw(List<Vector2> way)
    {
        if (way.Count == 1)
        {
            Tap(way[0]);
            return;
        }
        var aims = way.ConvertAll(static place => place + Off(8));
        Input.Press(aims[0]);
        Frame.Tick();
        for (int i = 1; i < aims.Count; i++)
        {
            Input.MoveTo(Vector2.Lerp(aims[i - 1], aims[i], 0.4f));
            Frame.Tick();
            Input.MoveTo(Vector2.Lerp(aims[i - 1], aims[i], i < aims.Count - 1 ? 0.93f : 1));
            Frame.Tick();
        }
        Input.Release(aims[^1]);
        Frame.Tick();
    }

    public static void Escape()
    {
        Input.PressKey(Key.Escape);
        Frame.Tick();
        Input.ReleaseKey(Key.Escape);
        Frame.Tick();
    }

    /// <summary>Taps the first button in sight and reach whose name or label fits, trying the patterns in their order.</summary>
    public static bool Press(params string[] patterns)
    {
        var buttons = TouchMap.Reachable().FindAll(found => found.Button.Interactable);
        foreach (string pattern in patterns)
            if (buttons.Find(found => Fits(found.Button, pattern) && Sight.Shows(found.Button.GameObject)) is { Button: not null } fit)
            {
                Tap(fit.Place);
                return true;
            }
        return false;
    }

    static Vector2 Off(float pixels) => new(pixels * (2 * Rng.Shared.NextSingle() - 1), pixels * (2 * Rng.Shared.NextSingle() - 1));

    static bool Fits(Button button, string pattern) => ((string[])[button.Name, button.GetComponentInChildren<Text>()?.Value ?? ""])
        .Any(name => Regex.IsMatch(name, $"^({pattern})$", RegexOptions.IgnoreCase));
}
