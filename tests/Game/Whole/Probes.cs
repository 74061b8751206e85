/*
 * Checks, while the game is at rest, that home and level respond to touch, and reports through
 * complain what doesn't. TryHome drags the town, then may hold a look or tap one of home's
 * buttons; TryLevel touches the wheel, then may press the hint or leave. Each probe compares the
 * state before and after its input, and keeps quiet when something else could explain the lack of
 * an answer. Most probes are noted with the player first, so that they appear among his deeds.
 */
using System.Text.RegularExpressions;
using Look;
using QTK;

namespace Tests;

/// <summary>Tries at rest whether the place answers: home's buttons open their screens, the town drags, the wheel takes a stroke.</summary>
/// <param name="complain">Hears what didn't answer.</param>
sealed class Probes(Random chance, Impatient player, Action<string> complain)
{
    static readonly string[] homeButtons = ["MenuNode", "GoldNode", "TaskBtn"];

    static GameUIViewLogic Level => GuideManager.Instance.mGameUIViewLogic;
    static PropControls Props => Level.GetComponent<PropControls>();

    public void TryHome()
    {
        if (GameConst.GAME_TYPE == GameConstType.MAIN)
            TryTown();
        // Half the visits end here. Of the rest a quarter try a long press, and go on to a button
        // only if no picker opened.
        if (!Regular.IsAtHome || chance.Next(2) == 0 || chance.Next(4) == 0 && HoldALook())
            return;
        var buttons = HomeButtons();
        var (button, place) = buttons[chance.Next(buttons.Count)];
        string name = Regex.Match(Nodes.PathOf(button.GameObject), "[^/]+/[^/]+/[^/]+$").Value;
        player.Note("PROBE " + name);
        var before = Rest.Stack;
        Hand.Tap(place);
        Frame.Run(0.3);
        // A tap counts as unanswered only if input was free and nothing at all changed: the same
        // stack, still at home, no task list.
        if (Pointers.Enabled && !ViewManager.Instance.touchMaskActive && Rest.Stack.SequenceEqual(before) && Regular.IsAtHome && !TaskViewLogic.isOpen)
            complain($"home: {name} opens nothing");
    }

    /// <summary>Every second time the player then leaves the level.</summary>
    public void TryLevel()
    {
        // One letter gives a stroke of a single point, enough to see whether the wheel starts.
        if (TouchMap.StrokeOf(Level.LetterObjects[0].Name) is [var letter])
        {
            Input.Press(letter);
            Frame.Run(0.1);
            // Must be read while the finger is still down, before the release ends the stroke.
            if (!Level.GetComponent<WheelStroke>().TouchStart && Regular.IsInLevel)
                complain("level: the wheel takes no stroke");
            Input.Release(letter);
            Frame.Run(0.5);
        }
        // Taken before the press: if the time is the same afterwards, the hint never registered
        // the click.
        float pressed = Props.lastClickHintTime;
        if (Regular.IsInLevel && Props.Tishi.GameObject.ActiveSelf && chance.Next(3) == 0)
        {
            player.Note("PROBE hint");
            if (!Hand.Press("Tishi") || Props.lastClickHintTime == pressed)
                complain("level: the hint doesn't answer");
        }
        else if (chance.Next(2) == 0)
            Leave();
    }

    /// <summary>
    /// Escape comes first and gets 0.8 seconds, so that the Home button can appear before it is
    /// pressed.
    /// </summary>
    public void Leave()
    {
        player.Note("leave");
        Hand.Escape();
        Frame.Run(0.8);
        Hand.Press("Home");
        Frame.Run(chance.NextDouble() * 2);
    }

    void TryTown()
    {
        var camera = TownCamera.Current.Transform;
        var start = camera.Position;
        float moved = 0;
        bool isCovered = false;
        Input.Press(Hand.Middle);
        foreach (int step in (int[])[0, 40, 80, 40, 0, -40, -80, -40, 0, 0])
        {
            Input.MoveTo(Hand.Middle + new Vector2(step));
            Frame.Run(0.04);
            // The finger returns to where it began, and the camera may too, so the greatest
            // distance counts and not the last.
            moved = MathF.Max(moved, Vector3.Distance(start, camera.Position));
            // A guest's wish may pass under the finger.
            isCovered |= Pointers.IsOverInterface();
        }
        Input.Release(Hand.Middle + new Vector2(60));
        Frame.Run(0.1);
        if (moved < 0.05f && !isCovered && Regular.IsAtHome)
            complain("home: the town doesn't drag");
        // Asked anew for each name, because a screen that opens meanwhile covers the buttons
        // rightly.
        foreach (string name in homeButtons)
            if (Regular.IsAtHome && !HomeButtons().Exists(found => found.Button.Name == name))
                complain($"home: {name} is out of reach");
    }

    /// <summary>
    /// The view's name must fill its part of the path up to a slash or bracket:
    /// "/MainUIView(Clone)/" fits, "/MainUIViewOld/" doesn't.
    /// </summary>
    static List<(Button Button, Vector2 Place)> HomeButtons()
        => TouchMap.Reachable().FindAll(found => Regex.IsMatch(Nodes.PathOf(found.Button.GameObject), "/(MainUIView|TopUIView|UIMain)(/|\\()"));

    /// <summary>A long press on one of the looks in sight opens the picker.</summary>
    bool HoldALook()
    {
        if (GameConst.GAME_TYPE != GameConstType.MAIN)
            return false;
        // Takes one area from each dressed slot, projects its centre onto the screen and keeps up
        // to six that lie well inside the edges.
        var places = Scenes.Loaded.SelectMany(scene => scene.RootObjects).SelectMany(root => root.GetComponentsInChildren<SlotTouchMono>())
            .Where(look => look.GetSlotDataById(look.slotID) is { BuildStatus: SlotBuildStatus.SBS_COSPLAYED })
            .SelectMany(look => look.GameObject.GetComponentsInChildren<PolygonArea>().Take(1))
            .Select(area => TownCamera.Current.m_camera.WorldToScreen(new(area.Bounds.Center, 0)).AsVector2())
            .Where(at => at.X is > 130 and < 510 && at.Y is > 260 and < 950).Take(6).ToList();
        // With three places or fewer a failure would prove little, so there is no complaint.
        if (places.Count < 4)
            return false;
        Frame.Run(1.5);
        foreach (var at in places)
        {
            player.Note("PROBE hold");
            // Twenty points at one spot make a press that lasts without moving.
            Hand.Draw([.. Enumerable.Repeat(at, 20)]);
            // Home's Play button being out of reach is taken as the sign that the picker has
            // opened.
            if (!Regular.IsAtHome)
                return true;
        }
        complain("home: no long press opens the picker");
        return false;
    }
}
