using System.Numerics;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>Turns "look there" into curves. A move starts wherever the camera is by then: the town moves it too.</summary>
sealed class Cameraman(Play play)
{
    /// <summary>A move lasts so much longer than its keys, so that the last one is sampled.</summary>
    internal const float LastSample = 0.04f;
    const float MoveSeconds = 0.9f;
    /// <summary>How far above the middle feet stand, in world units at the usual zoom: portraits cover what is lower.</summary>
    const float Lift = 1.2f;
    /// <summary>The same where nothing covers the picture: half of what stands there.</summary>
    const float CentredLift = -0.5f;
    /// <summary>World units for a design unit at the usual zoom.</summary>
    const float Unit = 1 / 120f;
    const float PictureSide = 560;

    static readonly (string Word, float Size)[] zooms = [("closest", 0.6f), ("close", 0.78f), ("usual", 1), ("wide", 1.4f)];

    bool hasLooked;
    /// <summary>What is in the picture.</summary>
    (Vector2 Target, float Size) shown;
    bool leavesRoom;

    /// <summary>From where all that is looked at stands in the middle; nothing before the first look.</summary>
    internal Vector2 Centre => shown.Size > 0 ? shown.Target - new Vector2(0, CentredLift) : default;

    /// <summary>"camera on Otto, by_table close for 2", "camera on by_table centred", or "camera cuts to kitchen".</summary>
    internal void Look(Cue cue)
    {
        hasLooked = true;
        bool isCut = cue.Take("cuts");
        cue.Expect(isCut ? "to" : "on");
        var (target, size) = Aim(cue);
        float lift = cue.Take("centred") ? CentredLift : Lift * size;
        (shown, leavesRoom) = ((target, size), false);
        float seconds = cue.Seconds(cue.IsTogether ? MathF.Max(play.BeatLength, MoveSeconds) : MoveSeconds);
        Move(target - new Vector2(0, lift), size, isCut ? play.Instant(cue) : play.BeginInSight(cue, seconds), isCut ? 0 : seconds);
    }

    /// <summary>A story that doesn't say where to look begins with a look at its cast.</summary>
    /// <param name="coveredIn">Something covers the town after so many seconds: the camera cuts to them behind it.</param>
    internal void FindCast(float coveredIn = 0)
    {
        var places = play.Roles.Values.Where(role => role.Spot is not null).Select(role => role.Place).ToList();
        if (hasLooked || places.Count == 0)
            return;
        hasLooked = true;
        shown = (Middle(places), Fitting(places));
        float seconds = coveredIn > 0 ? 0 : MoveSeconds;
        Move(shown.Target - new Vector2(0, Lift * shown.Size), shown.Size, play.Now + coveredIn, seconds);
        play.Now += seconds;
    }

    /// <summary>Portraits are about to cover the lower half.</summary>
    internal void ExpectPortraits() => leavesRoom = shown.Size > 0;

    /// <summary>After the last line the middle of the picture is free again, and home keeps this picture.</summary>
    internal void Settle()
    {
        if (!leavesRoom || play.OpenAt > play.Now)
            return;
        Move(Centre, shown.Size, play.Now, MoveSeconds);
        play.Now += MoveSeconds;
    }

    /// <summary>Moves over to a place and takes its picture.</summary>
    internal void Photograph(Cue cue)
    {
        hasLooked = true;
        var (target, size) = Aim(cue);
        (shown, leavesRoom) = ((target, size), false);
        target.Y += 0.5f;
        Move(target, size, play.BeginInSight(cue, MoveSeconds + 0.1f), MoveSeconds);
        var corner = Timeline.Point(target - new Vector2(PictureSide / 2 * Unit * size));
        play.Timeline.Add(typeof(QZScreenShotEvent), play.Now, new { ScreenShotPoint = corner, ScreenShotW = PictureSide, ScreenShotH = PictureSide });
    }

    (Vector2 Target, float Size) Aim(Cue cue)
    {
        var names = cue.Words("what to look at", [.. zooms.Select(zoom => zoom.Word), "centred", "for"]);
        var places = names.ConvertAll(name => play.PlaceOf(cue, name));
        return (Middle(places), zooms.FirstOrDefault(zoom => cue.Take(zoom.Word), (Word: "", Size: Fitting(places))).Size);
    }

    /// <summary>The usual zoom, or as much wider as it takes to show them all above the portraits.</summary>
    static float Fitting(List<Vector2> places)
    {
        var spread = places.Aggregate(Vector2.Max) - places.Aggregate(Vector2.Min);
        return Math.Clamp(MathF.Max((spread.X + 1.6f) / (640 * Unit), (spread.Y + 2.8f) / (480 * Unit)), 1, 1.5f);
    }

    void Move(Vector2 to, float size, float at, float seconds)
    {
        Add(CurveData.Position, "position", to);
        Add(CurveData.Zoom, "scale", new(size));

        void Add(string type, string property, Vector2 end) => play.Timeline.Add(typeof(CinemaClipCurve), at, new
        {
            startsAtCamera = seconds > 0,
            curveData = new[] { new { Type = type, PropertyName = property, Curve1 = Curve(end.X), Curve2 = Curve(end.Y) } },
        }, 0, seconds + LastSample);

        JObject Curve(float value) => new() { ["keys"] = new JArray(Key(at, value), Key(at + MathF.Max(seconds, 0.01f), value)) };
    }

    static JObject Key(float time, float value)
        => new() { ["time"] = Timeline.Round(time), ["value"] = Timeline.Round(value), ["inTangent"] = 0, ["outTangent"] = 0 };

    static Vector2 Middle(List<Vector2> places) => (places.Aggregate(Vector2.Min) + places.Aggregate(Vector2.Max)) / 2;
}
