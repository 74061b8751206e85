using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>
/// Lines that follow each other. One person stands on each side, the heroine on the left; a third takes the place of whoever has been silent longer.
/// </summary>
sealed class Conversation(Play play)
{
    /// <summary>The story stands still during a line, so this is all the time that one takes.</summary>
    const float LineSeconds = 0.12f;
    /// <summary>Before somebody is replaced. Played fast, a story would otherwise take him away in the step of his last line.</summary>
    const float SwapSeconds = 0.15f;
    const float ClosingSeconds = 0.5f;
    const int Left = 0, Right = 1;

    readonly Role[] sides = new Role[2];
    /// <summary>Those whom the screenplay has put on the stage itself.</summary>
    readonly List<Role> staged = [];
    int[] portraits = [0, 0, 0, 0];
    JObject first, last;
    Role lastSpeaker;
    float openedAt;
    /// <summary>The mood in which somebody hears the first lines.</summary>
    string listens;

    /// <summary>"Otto (sad, coffee): …", with the name passed.</summary>
    internal void Say(Cue cue, Role speaker)
    {
        if (cue.IsTogether)
            throw cue.Fault("the story stands still during a line, so nothing happens together with one; a bubble can");
        if (!speaker.IsVoice)
            play.InScene(cue, speaker);
        string moodName = cue.HasMore ? cue.Word("the mood") : "smile";
        int mood = play.Catalog.Mood(cue, speaker.Row, moodName);
        int thought = cue.HasMore ? play.Catalog.Thought(cue, cue.Word("the thought")) : -1;
        string key = play.TextOf(cue);
        if (!sides.Contains(null) && !sides.Contains(speaker))
            play.Now += SwapSeconds;
        float at = play.Begin(cue, LineSeconds);
        play.Camera.ExpectPortraits();
        if (first is null)
            (openedAt, listens) = (at, moodName == "sad" ? moodName : "smile");
        Seat(cue, speaker, first is null ? mood : play.Catalog.Mood(cue, speaker.Row, listens), at);
        if (!speaker.IsBusy && !speaker.IsVoice && play.Catalog.FindAction(speaker.Row, "talk") is { } talk)
            play.Timeline.Add(typeof(QZLegecyCrossFadeEventNew), at, new { animationId = talk, TargetWeight = 0.15, WrapMode = 2, isPlayWait = true },
                speaker.Id, LineSeconds - 0.02f);
        last = play.Timeline.Add(typeof(QZSayDialogEvent2_0), at + 0.05f,
            new { dialogId = key, SayPotraitId = mood, imagineId = thought, isPlaySayAnimation = true, DialogAction = "0" });
        first ??= last;
        lastSpeaker = speaker;
    }

    /// <summary>"stage Orvia Dog | Otto Luke": up to two on each side for the next conversation.</summary>
    internal void Stage(Cue cue)
    {
        Close();
        var left = cue.Words("somebody", "|");
        cue.Expect("|");
        var right = cue.Words("somebody");
        if (left.Count > 2 || right.Count > 2)
            throw cue.Fault("each side has room for two");
        foreach (var (names, place) in new[] { (left, 0), (right, 2) })
            for (int i = 0; i < names.Count; i++)
            {
                staged.Add(play.RoleOf(cue, names[i]));
                portraits[place + i] = play.Catalog.Mood(cue, staged[^1].Row, "smile");
            }
    }

    /// <summary>"cards tasks recipes food": the last line shows what the story's task brings.</summary>
    internal void ShowCards(Cue cue)
    {
        if (last is null)
            throw cue.Fault("cards come right after a line");
        string[] fields = ["taskIdList", "foodRecipeIdList", "foodMaterialIdList"];
        do
            last[fields[cue.OneOf("a kind of card", "tasks", "recipes", "food")]] = new JArray(play.Task(cue));
        while (cue.HasMore);
    }

    internal void Close()
    {
        if (first is null)
            return;
        last["DialogAction"] = "2";
        first["DialogAction"] = first == last ? "3" : "1";
        first["PotraitIdList"] = new JArray(portraits);
        (first, last, portraits, sides[Left], sides[Right]) = (null, null, [0, 0, 0, 0], null, null);
        staged.Clear();
        play.Now += ClosingSeconds;
    }

    void Seat(Cue cue, Role speaker, int mood, float at)
    {
        if (staged.Count > 0 && !staged.Contains(speaker))
            throw cue.Fault($"{speaker.Name} is not on the stage of this conversation");
        if (staged.Count > 0 || sides.Contains(speaker))
            return;
        int side = speaker.IsHeroine ? Left
            : sides[Right] is null ? Right
            : sides[Left] is null ? Left
            : sides[Left].IsHeroine || sides[Left] == lastSpeaker ? Right : Left;
        if (sides[side] is { } leaving)
        {
            play.Timeline.Add(typeof(QZRemovePotraitEvent), at, null, leaving.Id);
            play.Timeline.Add(typeof(QZAddPotraitEvent), at, new { ChaId = speaker.Id, dir = side });
        }
        else
            portraits[2 * side] = mood;
        float turnAt = sides[side] is null ? openedAt : at;
        sides[side] = speaker;
        if (sides[1 - side] is not { } other)
            return;
        TurnTo(speaker, other, turnAt);
        TurnTo(other, speaker, turnAt);
    }

    /// <summary>People look at whom they talk to, unless they have something else to do.</summary>
    void TurnTo(Role who, Role other, float at)
    {
        if (who.Spot is not null && other.Spot is not null && !who.IsBusy && !who.HasFacing)
            play.Timeline.Add(typeof(QZSetTransformEvent), at,
                new { TargetTransform = Timeline.Point(who.Place), TargetAngle = Blocking.Towards(who.Place, other.Place) }, who.Id);
    }
}
