/*
 * Carries out the cues that belong to no person: Read chooses by the first word, and the methods
 * take the other words from the cue and add items to the play's timeline or rows to its tables.
 * The start comes from Instant for what takes no time, from Begin for what may be seen beside the
 * portraits, and from BeginInSight for what needs them closed. Taking a word removes it, so the
 * order in which arguments are evaluated has to be the order in which a cue is written.
 */
namespace AssetBuilder.Stories;

/// <summary>The cues that concern nobody in particular: the town's slots, the screen, sounds and the phone.</summary>
sealed class Staging(Play play, Cue cue)
{
    /// <summary>
    /// The DialogType of a message whose ContentKey names a picture; one with a text has 1.
    /// </summary>
    const int ImageMessage = 4;

    /// <returns>Whether the word is such a cue.</returns>
    internal bool Read(string word)
    {
        switch (word)
        {
            case "camera": play.Camera.Look(cue); break;
            case "stage": play.Talk.Stage(cue); break;
            case "cards": play.Talk.ShowCards(cue); break;
            // Begin rather than BeginInSight, so the portraits stay open during the wait.
            case "wait": play.Begin(cue, cue.Number("the time")); break;
            case "close": play.Talk.Close(); break;
            case "build":
                var centre = Timeline.Point(play.Camera.Centre);
                // The town moves the camera meanwhile, so the story's own last move has to be over.
                float at = play.BeginInSight(cue, 0.5f) + 1.5f * Cameraman.LastSample;
                Add<QZPlayBuildActionEvent>(at, new { slotID = Slot(), isWait = true, CentrePoint = centre });
                break;
            case "clear": ChangeSlot(SlotAtionCmd.Slot_Delete); break;
            case "add": ChangeSlot(SlotAtionCmd.Slot_Build); break;
            case "cue": AnimateSlot(); break;
            case "effect": Effect(); break;
            case "sound": Sound(); break;
            case "music": Music(); break;
            case "photo": Photo(); break;
            case "name": Name(); break;
            case "phone": Add<QZOpenMsgEvent>(play.BeginInSight(cue, 0.3f), null); break;
            case ">": Message(); break;
            case "curtain": Curtain(); break;
            case "iris": Iris(); break;
            case "newday": NewDay(); break;
            case "takings": Show<QZFirstPotCoin>(null, 3.2f); break;
            case "finished": Finished(); break;
            case "spotlight": Show<QZJuGuangDengEvent>(new { x = 0, y = 220 }, cue.Seconds(2.5f)); break;
            case "show": Show<QZPlayUIAniEvent>(new { objName = Asset("view", cue.Word("the view")) }, cue.Seconds(2)); break;
            case "level": Add<QZEnterGameEvent>(play.BeginInSight(cue, 0), null); break;
            case "raw": RawItem.Add(play, cue, 0); break;
            // Nothing has been taken from the cue or timed yet, so the caller can hand it to
            // Blocking with the word as a name.
            default: return false;
        }
        return true;
    }

    /// <summary>The sun comes up before anything of the new day can be seen.</summary>
    void NewDay()
    {
        play.Camera.FindCast(coveredIn: 0.5f);
        Show<QZNewDayAction>(null, 3);
    }

    /// <summary>The town also learns of it from the tables: it makes up for stories that were played on another computer.</summary>
    void ChangeSlot(SlotAtionCmd command)
    {
        var (slot, what) = (Slot(), cue.Word("what of it"));
        Add<QZPlaySlotAnimationEvent>(play.BeginInSight(cue, 0.7f), new { slotID = slot, slotActionType = (int)command, parms = what });
        // The story's id times 100 plus a running number from 1: story 12 gets 1201, then 1202. Up
        // to 100 changes stay clear of story 13, whose ids begin at 1301.
        int id = play.Id * 100 + play.SlotActions.Count + 1;
        // FinishPlay lists these ids in the story's StoryList row, which ties the rows below to
        // it.
        play.SlotActions.Add(id);
        play.All.AddRow("StorySlotAction", cue, new { id, StoryName = play.Name, SlotID = slot, SlotActionType = (int)command, Parms = what });
    }

    void AnimateSlot()
    {
        // In the same order as the words given to OneOf below: "middle" has index 1 and so picks
        // Slot_CenterAnim. A new word needs its command at the same place.
        SlotAtionCmd[] commands =
            [SlotAtionCmd.Slot_BuildAnim, SlotAtionCmd.Slot_CenterAnim, SlotAtionCmd.Slot_OverAnim, SlotAtionCmd.Slot_CosplayStatic,
                SlotAtionCmd.Slot_DelayBuild];
        // The pier's rotten planks are no slot: they hear every cue that names none.
        int slot = play.MapNumber == 2 && cue.Take("coast_planks") ? -1 : Slot();
        var fields = new { slotID = slot, slotActionType = (int)commands[cue.OneOf("a slot's cue", "start", "middle", "end", "update", "create")] };
        Add<QZPlaySlotAnimationEvent>(play.BeginInSight(cue, cue.Seconds(1)), fields);
    }

    void Effect()
    {
        string name = cue.Word("the effect");
        cue.Expect("at");
        var place = play.PlaceOf(cue, cue.Word("the spot"));
        // A name that begins with "effect", in any case, is taken as it is; another gets the
        // prefix, so "smoke" becomes "effect_story_smoke".
        name = name.StartsWith("effect", StringComparison.OrdinalIgnoreCase) ? name : "effect_story_" + name;
        Add<QZPlayEffectEvent>(play.Instant(cue), new { effectName = Asset("view", name), effectPos = Timeline.Point(place) });
    }

    void Sound()
    {
        string clip = Asset("sound", cue.Word("the sound"));
        // Any word behind the clip chooses playType 1, and "for 3" makes it last 3 seconds. If the
        // word isn't "for", Seconds takes nothing and the cue's End reports it.
        if (cue.HasMore)
            Add<QZPlayAudioAction>(play.Instant(cue), new { Clip = clip, playType = 1 }, cue.Seconds(1));
        else
            Add<QZPlayAudioAction>(play.Instant(cue), new { Clip = clip }, 0.1f);
    }

    void Music()
    {
        int way = cue.OneOf("something that music does", "on", "off", "in", "out");
        // "on" and "off" give MusicType 0, "in" 1 and "out" 2; only "off" has MusicAction 1. The
        // first two last 0.1 seconds, the others 1.
        Add<QZMusicSwitchAction>(play.Instant(cue), new { MusicType = Math.Max(0, way - 1), MusicAction = way == 1 ? 1 : 0 }, way < 2 ? 0.1f : 1);
    }

    /// <summary>One that stays is there for the next line; any other waits for a tap.</summary>
    void Photo()
    {
        var (name, stays) = (Asset("sprite", cue.Word("the picture")), cue.Take("stays"));
        // Only a picture that stays goes through Begin, which leaves the portraits open; the other
        // closes them first.
        Add<QZAddPhotoEvent>(stays ? play.Begin(cue, 1.6f)
            : play.BeginInSight(cue, 0.3f), new { photoName = name, alpha = stays ? 0.3 : 0.7, scale = 1, isWait = !stays, isResident = stays });
    }

    /// <summary>
    /// The type is the word's place in the list, 0 for the player and 1 for the dog, so their order
    /// matters.
    /// </summary>
    void Name() => Add<QZSetCharacterNameEvent>(play.BeginInSight(cue, 0.5f), new { characterType = cue.OneOf("somebody to name", "player", "dog") });

    /// <summary>
    /// Adds only a table row: the timeline and the clock stay as they are.
    /// </summary>
    void Message()
    {
        var sender = play.Catalog.Person(cue, cue.Word("the sender"));
        bool isPicture = cue.Take("sends");
        string content = isPicture ? Asset("sprite", cue.Word("the picture")) : play.TextOf(cue);
        // TalkID counts lines from the story's first one, so it rises down the page and no two
        // messages of a story share it, but a line put in shifts those below. DialogTime grows
        // with the text: 40 characters give 0.88 seconds, up to 27 give 0.6, and 64 or more give
        // 1.4.
        play.All.AddRow("MsgStory", cue, new
        {
            TaskID = play.Task(cue),
            TalkID = cue.Line - play.Head.Line,
            DialogPlayer = new Role(sender).IsHeroine ? 0 : sender.id,
            DialogType = isPicture ? ImageMessage : 1,
            ContentKey = content,
            DialogTime = Timeline.Round(isPicture ? 0.9f : Math.Clamp(cue.Text.Length * 0.022f, 0.6f, 1.4f)),
        });
    }

    void Curtain()
    {
        Add<QZStoryCurtainEvent>(play.BeginInSight(cue, 0.92f), null);
        // A curtain that starts at 10 sets Now to 10.92 and OpenAt to 11.82 if nothing else runs
        // longer. Instant cues then fall at 10.92, behind the curtain, while the next Begin waits
        // until 11.82.
        play.OpenAt = play.Now + 0.9f;
    }

    void Iris()
    {
        cue.Expect("on");
        var middle = play.PlaceOf(cue, cue.Word("the spot")) + new System.Numerics.Vector2(0, 0.7f);
        // TextOf comes first and refuses an empty text. A new text of 20 characters stays for 1.2
        // + 1 = 2.2 seconds; without a colon the wait is 0.5.
        var (text, wait) = cue.Text is null ? ("", 0.5f) : (play.TextOf(cue), 1.2f + cue.Text.Length * 0.05f);
        Add<QZTransitionActionEvent>(play.BeginInSight(cue, 1.02f),
            new { TargetTransform = Timeline.Point(middle), desc = text, waitTime = Timeline.Round(wait) });
        // The wait counts here too: an iris from 10 with a wait of 2.2 has Now at 11.02 and opens
        // at 13.82.
        play.OpenAt = play.Now + wait + 0.6f;
    }

    void Finished()
    {
        play.Camera.Photograph(cue);
        Show<QZHomeFinishEvent>(null, 4);
    }

    /// <summary>
    /// An id of 0 counts as no slot, and the fault then lists the pieces that are slots on this
    /// map.
    /// </summary>
    int Slot() => cue.Word("the slot") is var piece && play.Map.SlotId(piece) is not 0 and var id
        ? id
        : throw cue.Missing($"a slot of map {play.MapNumber}", piece, play.Map.Slots.Select(slot => slot.Piece));

    /// <summary>
    /// Nothing is looked up here: the name is noted with its cue and returned unchanged, and
    /// StoryCheck reports it later if it is missing.
    /// </summary>
    string Asset(string kind, string name)
    {
        play.All.Needs.Add((kind, name, cue));
        return name;
    }

    /// <summary>
    /// The clock gets 0.02 seconds more than the item lasts, so the next cue that isn't together
    /// with this one starts just after its end.
    /// </summary>
    void Show<T>(object fields, float seconds) => Add<T>(play.BeginInSight(cue, seconds + 0.02f), fields, seconds);
    /// <summary>
    /// The 0 makes it the story's own item rather than a person's; Timeline uses the seconds only
    /// for actions and for kinds with an endTime.
    /// </summary>
    void Add<T>(float at, object fields, float seconds = 0) => play.Timeline.Add(typeof(T), at, fields, 0, seconds);
}
