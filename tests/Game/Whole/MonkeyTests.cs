/*
 * Plays the game by random deeds from three starting levels and days, and checks the state after
 * each one. The test prepares the player's data, then loops: Act picks and does one deed, its name
 * joins lastTaps, time runs on, and Check gets those names as context. At regular rests the robot
 * must find the way home, after which the date jumps and the game may start again. All choices of
 * the loop come from chance, which makes a run repeatable by its seed.
 */
using System.Text.RegularExpressions;
using Look;
using Xunit.Abstractions;

namespace Tests;

/// <summary>Taps, drags, Escape and kills at random, while the date jumps. MONKEY_TAPS makes it longer, MONKEY_SEED another.</summary>
public sealed class MonkeyTests(ITestOutputHelper output) : RobotWorld
{
    const int TapsBetweenRests = 60;

    /// <summary>Its own, so that a seed brings the same taps whatever the game draws.</summary>
    readonly Random chance = new(Setting("MONKEY_SEED", 1));
    /// <summary>
    /// Holds at most ten names, the oldest first, for the message of a failure.
    /// </summary>
    readonly Queue<string> lastTaps = new();

    Vector2 Anywhere => new(chance.Next(Screen.Width), chance.Next(Screen.Height));
    string Doing => "After " + string.Join(", ", lastTaps);

    [Theory]
    [InlineData(6, 1)]
    [InlineData(60, 6)]
    [InlineData(340, 11)]
    public void Nothing_throws_every_screen_has_a_way_out_and_no_count_falls_below_zero(int level, int day)
    {
        // The game's own generator is seeded from chance, so one seed settles both.
        Rng.Seed(chance.Next());
        WallClock.Skip(TimeSpan.FromDays(chance.Next(365)));
        GameWorld.Start();
        Models.userDataModel.SetIsPlayFirstStory(false);
        Models.userDataModel.SetFinishEnterGame(true);
        LevelOptions.JumpTo(level);
        Models.townTaskModel.SetTaskDay(day, 1);
        foreach (var (item, count) in ((EItemID, int)[])[(EItemID.Coin, 3000), (EItemID.Money, 150), (EItemID.Star, 20), (EItemID.Energy, 20)])
            Models.itemDataModel.ChangeItemNum((int)item, count);
        Start();
        Robot.PlaysOn = false;
        for (int tap = 1; tap <= Setting("MONKEY_TAPS", 360); tap++)
        {
            lastTaps.Enqueue(Act());
            if (lastTaps.Count > 10)
                lastTaps.Dequeue();
            // A third of the deeds get only 0.05 seconds, so the next one lands in the middle of
            // an animation; the others get 0.3 to 1.3.
            Frame.Run(chance.Next(3) == 0 ? 0.05 : 0.3 + chance.NextDouble());
            Check(Doing);
            // With 360 taps there are six rests, after taps 60, 120 and so on.
            if (tap % TapsBetweenRests > 0)
                continue;
            // A level is no trap if it can be won; from everywhere else the way leads home.
            PlayUntil(() => Regular.IsAtHome, Doing);
            // From 30 hours back to 239 hours ahead, so the clock may also run backwards.
            WallClock.Skip(TimeSpan.FromHours(chance.Next(-30, 240)));
            if (chance.Next(2) == 0)
                Start();
        }
        output.WriteLine("screens: " + string.Join(' ', Seen));
    }

    string Act()
    {
        int draw = chance.Next(100);
        var buttons = TouchMap.Reachable();
        // A draw of 30 makes a right move only if a guide is shown; in a level without one it goes
        // on to the buttons.
        if (draw < 25 && Regular.IsInLevel || draw < 50 && GuideFollower.Shown() is not null)
        {
            Robot.Turn();
            return "a right move";
        }
        if (draw < 72 && buttons.Count > 0)
        {
            var (button, place) = buttons[chance.Next(buttons.Count)];
            string path = Nodes.PathOf(button.GameObject);
            Hand.Tap(place);
            if (chance.Next(8) == 0)
                Hand.Tap(place);
            // Keeps the screen and the button: "Layer/MainUIView/Bottom/PlayGameBtn" becomes
            // "MainUIView/PlayGameBtn".
            return Regex.Replace(path, "^.*?Layer/([^/]+).*(/[^/]+)$", "$1$2");
        }
        (string Name, Action Do) deed = draw switch
        {
            < 83 => ("a tap", () => Hand.Tap(Anywhere)),
            < 90 => ("a drag", () => Hand.Draw([Anywhere, Anywhere, Anywhere])),
            < 97 => ("Escape", Hand.Escape),
            < 99 => ("a jump of the date", () => WallClock.Skip(TimeSpan.FromHours(chance.Next(1, 100)))),
            _ => ("a kill", Start),
        };
        // Low draws get here too when no button is in reach, and then end as a plain tap.
        deed.Do();
        return deed.Name;
    }
}
