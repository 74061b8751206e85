/*
 * Turns one cue that begins with a name into timeline events for that role. Read sends raw items,
 * bubbles and spoken lines on their way and leaves the rest to Act, which picks a method by verb.
 * Such a method takes its words from the cue in order, asks the play for a start time, adds events
 * for the role's id and then updates the role. Later cues and the conversation go by that state
 * (Spot, Place, IsBusy, IsVoice, HasFacing), so it must match what the events show. Places come
 * from the map; Route tidies its paths for walks and strolls alike.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>The cues that begin with a name: where somebody stands, walks and looks, and what he does there.</summary>
sealed class Blocking(Play play, Cue cue, Role who)
{
    /// <summary>World units a second.</summary>
    const float WalkSpeed = 1.5f, RunSpeed = 3;
    /// <summary>How near one comes to the middle of a piece of furniture.</summary>
    const float Nearness = 0.85f;
    const float FadeSeconds = 0.35f, TurnSeconds = 0.2f, ActionSeconds = 1.4f;
    /// <summary>
    /// Towards picks among these four: seen from (0, 0), something at (1, 0.5) gives 125, and at
    /// (1, 1) it gives 55.
    /// </summary>
    const float FrontRight = 125, FrontLeft = 235, BackRight = 55, BackLeft = 305;

    static readonly Vector2 offStage = new(-20, -20);
    /// <summary>
    /// OneOf answers with an index into this list, and Act switches on the word found there, so a
    /// new verb needs a case there too.
    /// </summary>
    static readonly string[] verbs = ["at", "enters", "offstage", "walks", "runs", "leaves", "faces", "does", "keeps", "stops", "fades", "strolls", "shadow"];
    static readonly Dictionary<string, float> directions = new() { ["right"] = FrontRight, ["left"] = FrontLeft, ["front"] = 170, ["back"] = BackRight };

    /// <summary>Figures have four views; they show their faces unless what they look at is well behind them.</summary>
    internal static float Towards(Vector2 from, Vector2 to)
        => to.Y - from.Y > MathF.Abs(to.X - from.X) * 0.8f ? (to.X >= from.X ? BackRight : BackLeft) : to.X >= from.X ? FrontRight : FrontLeft;

    /// <summary>A walk from spot to spot as a file of the game: he goes there and back along the ways.</summary>
    internal static string WriteStroll(Cue cue, Play play, ICharacterItem who, List<string> spots)
    {
        // Keyed by place, so that legs which pass the same spot share one point.
        var points = new OrderedDictionary<Vector2, CharacterPoint>();
        // The last spot is paired with the first: a, b, c give the legs a–b, b–c and c–a.
        foreach (var (from, to) in spots.Zip(spots.Skip(1).Append(spots[0])))
        {
            var route = Route(cue, play, play.SpotOf(cue, from), play.SpotOf(cue, to)).ConvertAll(PointAt);
            // Each named spot begins one leg, so all of them get something to do on arrival, while
            // way points in between get nothing.
            route[0].ActionID = play.All.Catalog.Pastimes(who, ChaAiActType.Arrive);
            // Links are made both ways at once, so one direction is enough to check. With two
            // spots the way back adds nothing new.
            foreach (var (a, b) in route.Zip(route.Skip(1)).Where(leg => !leg.First.ToPoint.Contains(leg.Second.PointID)))
            {
                a.ToPoint.Add(b.PointID);
                b.ToPoint.Add(a.PointID);
            }
        }
        var onTap = play.All.Catalog.Pastimes(who, ChaAiActType.Click);
        return Engine.RecordJson.Write(new CharacterActionVo { ChaID = who.id, ClickAction = onTap, Points = [.. points.Values] });

        CharacterPoint PointAt(Vector2 place)
        {
            // The id is the count before adding, so it equals the point's index in the written
            // list. For a known place the new point is dropped.
            points.TryAdd(place, new() { PointID = points.Count, Point = new(place, 0) });
            return points[place];
        }
    }

    /// <summary>
    /// "bubble" must be tried before the text, because a bubble has text too and would otherwise
    /// become a line of the conversation.
    /// </summary>
    internal void Read()
    {
        if (cue.Take("raw"))
            RawItem.Add(play, cue, who.Id);
        else if (cue.Take("bubble"))
            Bubble();
        else if (cue.Text is not null)
            play.Talk.Say(cue, who);
        else
            Act(verbs[cue.OneOf("something that one can do", verbs)]);
    }

    void Act(string verb)
    {
        // These three verbs set where he is without needing him in the scene first.
        if (verb is not ("at" or "enters" or "offstage"))
            play.InScene(cue, who);
        switch (verb)
        {
            case "at": Appear(false); break;
            case "enters": Appear(true); break;
            case "offstage": SpeakFromAfar(); break;
            case "walks" or "runs": Walk(verb == "runs"); break;
            case "leaves": Leave(); break;
            case "faces": Face(); break;
            case "does": Do(); break;
            case "keeps": Keep(Action(cue.Word("the action")), true); break;
            case "stops": Keep(Action("idle"), false); break;
            // The index is also the alpha to end with: "out" is 0, "in" is 1.
            case "fades": Fade(cue.OneOf("a way to fade", "out", "in"), play.Begin(cue, FadeSeconds)); break;
            case "strolls": Stroll(); break;
            case "shadow": Add<QZAddShadowEvent>(play.Instant(cue), new { ChaId = who.Id, isAdd = cue.OneOf("a switch", "off", "on") == 1 }); break;
        }
    }

    void Appear(bool isEntrance)
    {
        if (isEntrance)
            cue.Expect("at");
        string spot = cue.Word("the spot");
        if (!play.Map.Has(spot))
            throw cue.Missing($"a spot of map {play.MapNumber}", spot, play.Map.SpotNames);
        var (place, facing) = play.Map.Spot(spot);
        // Checked before any event is added or the role changes.
        if (StandingAt(place) is { } other)
            throw cue.Fault($"{other.Name} stands there already");
        float at = isEntrance ? play.BeginInSight(cue, FadeSeconds) : play.Instant(cue);
        // A story brings its whole cast into the town when it starts.
        if (who.Spot is null && at > 0)
            Put(offStage, 0, 0);
        (who.Spot, who.Place, who.IsBusy, who.IsVoice, who.HasFacing) = (spot, place, false, false, cue.Take("facing"));
        // Direction measures from who.Place, so the place has to be set first. Without "facing"
        // the spot's own angle counts, and where that is 0, FrontRight.
        Put(place, who.HasFacing ? Direction() : facing != 0 ? facing : FrontRight, at);
        Fade(1, at);
    }

    void SpeakFromAfar()
    {
        (who.IsVoice, who.Spot) = (true, null);
        // Without a spot he blocks nobody and isn't turned towards others, and as a voice he can
        // speak without being in the scene.
        Put(offStage, 0, play.Instant(cue));
    }

    /// <returns>When he arrives.</returns>
    float Walk(bool isRunning)
    {
        cue.Expect("to");
        string goal = play.SpotOf(cue, cue.Word("the spot"));
        // Where he is, the spots after "via", then the goal. The words are taken in the order
        // "to", "via", "as".
        List<string> stops = [who.Spot, .. cue.Take("via") ? cue.Words("a spot", "as").ConvertAll(name => play.SpotOf(cue, name)) : [], goal];
        // "as" replaces the running animation, but the speed remains that of the verb.
        int gait = cue.Take("as") ? Action(cue.Word("the action")) : isRunning ? Action("run") : -1;
        // Starts from where he really stands, which after stopping short isn't the spot itself.
        // Each leg drops its first point, as the one before ended there.
        List<Vector2> path = [who.Place, .. stops.Zip(stops.Skip(1)).SelectMany(leg => Route(cue, play, leg.First, leg.Second).Skip(1))];
        if (path.Count == 1)
            throw cue.Fault($"{who.Name} is there already");
        bool isFurniture = play.Map.Slots.Any(slot => slot.Piece == goal && !slot.IsBackdrop);
        bool isTaken = isFurniture || StandingAt(path[^1]) is not null;
        if (isFurniture)
            StopShort(path, Nearness);
        // Backs off in steps of 0.1, for about two units at most, until he covers nobody. A free
        // spot is taken exactly, whoever is near.
        for (float back = 0; isTaken && back < 2 && HidesSomebody(path[^1]); back += 0.1f)
            StopShort(path, 0.1f);
        // Six units take 4 seconds walking and 2 running; a very short way still takes 0.2.
        float seconds = MathF.Max(0.2f, path.Zip(path.Skip(1), Vector2.Distance).Sum() / (isRunning ? RunSpeed : WalkSpeed));
        // The spot's angle is meant for somebody standing right on it, so whoever stopped short
        // doesn't turn.
        float facing = isTaken ? 0 : play.Map.Spot(goal).Facing;
        float at = play.BeginInSight(cue, seconds + (facing != 0 ? TurnSeconds : 0) + 0.02f);
        Add<QZLegecyMoveAction>(at, new { path = new JArray(path.Skip(1).Select(Timeline.Point)), moveAniId = gait, TurnSpeed = 40 }, seconds);
        if (facing != 0)
            Add<QZRotateAction>(at + seconds, new { endAngle = facing }, TurnSeconds);
        (who.Spot, who.Place, who.IsBusy, who.HasFacing) = (goal, path[^1], false, false);
        return at + seconds;
    }

    /// <summary>"leaves" fades where he stands, "leaves to gate" on his last steps there.</summary>
    void Leave()
    {
        float gone = cue.HasMore ? Walk(false) : play.BeginInSight(cue, FadeSeconds) + FadeSeconds;
        // Ends just as he is unloaded: gone at 14 seconds, he begins to fade at 13.65.
        Fade(0, MathF.Max(0, gone - FadeSeconds));
        Add<QZUnloadCharacterEvent>(gone, null);
        // Has to follow Walk, which sets the spot to its goal.
        who.Spot = null;
        play.Gone.Add(who.Name);
    }

    void Face()
    {
        Add<QZRotateAction>(play.Begin(cue, TurnSeconds), new { endAngle = Direction() }, TurnSeconds);
        // Keeps a conversation from turning him to his partner, until he walks or appears anew.
        who.HasFacing = true;
    }

    void Do()
    {
        var actions = cue.Words("the action", "for", "once").ConvertAll(Action);
        bool isOnce = cue.Take("once");
        int after = isOnce && cue.Take("then") ? Action(cue.Word("the action")) : -1;
        // Unless the cue gives a time, each action gets 1.4 seconds, so two get 2.8.
        float seconds = cue.Seconds(ActionSeconds * actions.Count);
        float at = play.Begin(cue, seconds + 0.02f);
        if (actions.Count > 1)
            Add<QZAnimationGroupAction>(at, new { AniIdList = actions }, seconds);
        else if (isOnce)
            Add<QZPlayAniEvent>(at, new { actionId = actions[0], endAniId = after, WrapMode = after > 0 ? 2 : 1 });
        else
            Add<QZLegecyCrossFadeEventNew>(at, new { animationId = actions[0], TargetWeight = 0.15, WrapMode = 2, isPlayWait = true }, seconds);
        // With a follow-up action he stays busy, so a line of his neither adds the talking
        // animation nor turns him.
        who.IsBusy = after > 0;
    }

    void Keep(int action, bool isBusy)
    {
        Add<QZLegecyCrossFadeEventNew>(play.Instant(cue), new { animationId = action, TargetWeight = 0.2, WrapMode = 2, isPlayWait = !isBusy }, 0.05f);
        who.IsBusy = isBusy;
    }

    void Bubble()
    {
        play.InScene(cue, who);
        bool isLeft = cue.Take("left");
        string key = play.TextOf(cue);
        // Longer texts stay longer: 20 characters make 1.2 + 0.9 = 2.1 seconds.
        float seconds = cue.Seconds(1.2f + cue.Text.Length * 0.045f);
        Add<QZSayBubbleEvent>(play.BeginInSight(cue, seconds), new { dialogId = key, chaDir = isLeft ? 0 : 1 }, seconds);
    }

    void Stroll()
    {
        // Saves remember it, so other cues must not change it.
        string name = $"{play.Name}_{who.Name}_{++who.Strolls}";
        // The round starts where he stands and leads back there.
        play.All.AddFile(name, cue, WriteStroll(cue, play, who.Row, [who.Spot, .. cue.Words("a spot")]));
        play.Talk.Close();
        Add<QZSetChaAIEvent>(play.Instant(cue), new { AIId = name });
        who.IsBusy = true;
    }

    /// <summary>
    /// The words for directions come first, so a spot or person of the same name can't be looked
    /// at.
    /// </summary>
    float Direction() => cue.Word("where to look") is var word && directions.TryGetValue(word, out float angle)
        ? angle
        : Towards(who.Place, play.PlaceOf(cue, word));

    /// <summary>
    /// Whoever has no spot is passed over, since his Place may be left from earlier.
    /// </summary>
    Role StandingAt(Vector2 place) => play.Roles.Values.FirstOrDefault(other
        => other != who && other.Spot is not null && Vector2.Distance(other.Place, place) < 0.25f);

    /// <summary>Figures are far taller than wide: one needs more room in front of another than beside him.</summary>
    bool HidesSomebody(Vector2 place) => play.Roles.Values.Any(other
        => other != who && other.Spot is not null && MathF.Abs(other.Place.X - place.X) < 0.72f && MathF.Abs(other.Place.Y - place.Y) < 1.1f);

    int Action(string name) => play.Catalog.Action(cue, who.Row, name);
    void Fade(int to, float at) => Add<QZFadeToAction>(at, new { beginAlpha = 1 - to, endAlpha = to }, FadeSeconds);
    void Put(Vector2 place, float angle, float at) => Add<QZSetTransformEvent>(at, new { TargetTransform = Timeline.Point(place), TargetAngle = angle });
    void Add<T>(float at, object fields, float seconds = 0) => play.Timeline.Add(typeof(T), at, fields, who.Id, seconds);

    static List<Vector2> Route(Cue cue, Play play, string from, string to)
    {
        try
        {
            var route = play.Map.Route(from, to);
            // Only inner points can go, so both ends of the route stay.
            if (IsMark(to))
                CutCorner(route, route.Count - 2);
            if (IsMark(from))
                CutCorner(route, 1);
            return route;
        }
        catch (InvalidDataException fault)
        {
            // The map knows nothing of cues; this ties its complaint to the one being read.
            throw cue.Fault(fault.Message);
        }
    }

    /// <summary>The numbered places in the open middle of a room, such as hall_2.</summary>
    static bool IsMark(string spot) => spot is [.., '_', >= '1' and <= '9'] && !spot.StartsWith("feast", StringComparison.Ordinal);

    /// <summary>Nobody walks past his mark to a way point, only to turn back there.</summary>
    static void CutCorner(List<Vector2> route, int at)
    {
        // A negative product means a turn of more than 90 degrees: in (0,0), (3,0), (2,0) the
        // middle point goes. The count is tested first, as it keeps the indices in range.
        if (route.Count > 2 && Vector2.Dot(route[at] - route[at - 1], route[at + 1] - route[at]) < 0)
            route.RemoveAt(at);
    }

    /// <summary>Takes the last steps off a path.</summary>
    static void StopShort(List<Vector2> path, float left)
    {
        // Drops whole legs while they fit into what is left, but keeps two points, which the path
        // must have from the start.
        for (float leg; path.Count > 2 && (leg = Vector2.Distance(path[^1], path[^2])) <= left; path.RemoveAt(path.Count - 1))
            left -= leg;
        // Moves the end back along the last leg: (0,0), (3,0), (3,0.5) less 0.85 ends at (2.65,
        // 0). The limits keep it from passing the start or dividing by zero.
        path[^1] = Vector2.Lerp(path[^1], path[^2], MathF.Min(1, left / MathF.Max(0.001f, Vector2.Distance(path[^1], path[^2]))));
    }
}
