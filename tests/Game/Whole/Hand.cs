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

    public static void Tap(Vector2 place) => Draw([place]);

    public static void Draw(List<Vector2> way)
    {
        Input.Press(way[0]);
        foreach (var place in way)
        {
            Input.MoveTo(place);
            Frame.Tick();
            Frame.Tick();
        }
        Input.Release(way[^1]);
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

    static bool Fits(Button button, string pattern) => ((string[])[button.Name, button.GetComponentInChildren<Text>()?.Value ?? ""])
        .Any(name => Regex.IsMatch(name, $"^({pattern})$", RegexOptions.IgnoreCase));
}
