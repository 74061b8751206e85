using System.Text;

/// <summary>
/// Keeps "touches.txt" in the player's folder, from which a program outside learns where a player would put the mouse. It only looks: the game
/// is played through the real window. Lines are "stage 1", "button PARENT/NAME X Y", "word X Y X Y …" and, for what a guide shows,
/// "finger X Y …", in stage pixels from the upper left.
/// </summary>
public sealed class TouchMap : Component
{
    const float SecondsBetween = 0.25f;

    float left;

    public static void Open() => KeepAcrossScenes(new GameObject(nameof(TouchMap)).AddComponent<TouchMap>().GameObject);

    protected override void OnFrame()
    {
        if ((left -= Clock.Delta) > 0)
            return;
        left = SecondsBetween;
        var text = new StringBuilder($"stage {Player.gameDataModel.gameDataVO?.stage}\n");
        foreach (var (button, place) in Reachable().Where(static found => Sight.Shows(found.Button.GameObject)))
            text.Append($"button {button.Transform.Parent?.Name}/{button.Name} {Write(place)}\n");
        if (NextWord() is { } stroke)
            text.Append($"word {string.Join(' ', stroke.Select(Write))}\n");
        if (GuideManager.Instance.FingerView?.FingerObj is [var finger, ..])
            text.Append($"finger {string.Join(' ', (finger.IsSwipe ? finger.mPathGoList : [finger.Object]).Select(GuideSpot.Of).OfType<GuideSpot>()
                .Select(spot => Write(spot.OnScreen())))}\n");
        // The reader must never see half of it.
        string path = DataFolder.File("touches.txt");
        File.WriteAllText(path + ".new", text.ToString());
        File.Move(path + ".new", path, true);
    }

    /// <summary>The buttons that a click would press, with their middles.</summary>
    public static List<(Button Button, Vector2 Place)> Reachable() =>
    [
        .. Scenes.Loaded.SelectMany(scene => scene.RootObjects).SelectMany(root => root.GetComponentsInChildren<Button>())
            .Select(button => (button, Place: Reach(button))).Where(found => found.Place is not null).Select(found => (found.button, found.Place.Value)),
    ];

    /// <summary>The button's middle; null when a click there would go to something else.</summary>
    static Vector2? Reach(Button button)
    {
        if (button.RectTransform is not { } rect || button.GetComponentInParent<Canvas>()?.RootCanvas.Camera is not { } camera)
            return null;
        var place = Flat(camera.WorldToScreen(rect.ToWorld(new(rect.Rect.Min + rect.Size / 2, 0))));
        var hits = new List<Hit>();
        Pointers.Raycast(place, hits);
        return hits.Count > 0 && hits[0].Object.GetComponentInParent<Button>() == button ? place : null;
    }

    /// <summary>The letters of a word that is still open; null while none can be swiped, or the board can't be seen.</summary>
    static List<Vector2> NextWord()
    {
        var board = GuideManager.Instance.mGameViewLogic;
        return board.Exists() && board.m_stateMachine?.GetCurStateType() == StateType.DrawingWords && board.nowPlane.GetUnDoneWordList() is [var word, ..]
            && Sight.FaultsOf(board.nowPlane).Count == 0 ? StrokeOf(word) : null;
    }

    /// <summary>Null when the wheel lacks a letter.</summary>
    public static List<Vector2> StrokeOf(string word)
    {
        var screen = GuideManager.Instance.mGameUIViewLogic;
        if (!screen.Exists())
            return null;
        var letters = screen.LetterObjects.ToList();
        var stroke = new List<Vector2>();
        foreach (char wanted in word)
        {
            if (letters.Find(letter => letter.Name == wanted.ToString()) is not { } next)
                return null;
            letters.Remove(next);
            stroke.Add(Flat(screen.GetLocalCamera().WorldToScreen(next.m_Obj.Transform.Position)));
        }
        return stroke;
    }

    static Vector2 Flat(Vector3 seen) => new(seen.X, seen.Y);
    static string Write(Vector2 place) => $"{(int)place.X} {Screen.Height - (int)place.Y}";
}
