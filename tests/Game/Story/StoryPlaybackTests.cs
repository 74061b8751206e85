/*
 * Tests how stories run from start to end: by timeline through QZStoryManager and its engine, and
 * by command script through StoryDirector. The tests start a story from cues, JSON or an id, drive
 * it with Answer or plain time, and then look at the cast, the slots, the events and the record of
 * interrupted stories. Ends shows whether the callback came, and AssertTownIsFree demands that it
 * came exactly once.
 */
using Newtonsoft.Json.Linq;
using QTK;

namespace Tests;

public class StoryPlaybackTests : StoryWorld
{
    [Fact]
    public void The_test_story_has_every_kind_of_item_and_plays_to_its_end()
    {
        string files = Assets.Load<TextAsset>("story_test").Text + Assets.Load<TextAsset>("story_test_level").Text;
        // Kinds are found by reflection, so a new concrete TimelineItem fails here until one of
        // the two test files contains its name in quotes.
        var kinds = typeof(TimelineItem).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(TimelineItem)) && !type.IsAbstract);
        Assert.All(kinds.Except([typeof(TimelineAction)]), kind => Assert.Contains($"\"{kind.Name}\"", files));
        GiveTheTrialATask();
        StoryRehearsal.Play(StoryRehearsal.Find("test"), () => Ends++);
        WatchToTheEnd();
        AssertTownIsFree();
        Assert.NotNull(QZScreenShotEvent.ScreenShot);
        Assert.Null(Manager.GetCharacter(4));
        Assert.NotNull(Manager.GetCharacter(Orvia).GetCharacterAi());
    }

    [Fact]
    public void The_gate_is_played_by_the_prop_of_its_look()
    {
        StoryRehearsal.Prepare(1001);
        // The slot gets look 2, so the cues for 门0 must move the object 门2, and no 门0 may appear.
        TownSlotManager.Instance.CreateCmdAndSaveStatuSaveCosplay(1001, 2, 0, true);
        Play("门0 at openar_door\n门0 keeps shut\nwait 1\n门0 keeps open\nwait 1");
        foreach (string state in new[] { "Shut", "Open" })
        {
            WaitFor(() => GameObject.Find("门2") is { } gate
                && gate.GetComponentsInChildren<Renderable>().Any(part => part.Transform.Parent.Name == state));
            Assert.Null(GameObject.Find("门0"));
        }
        WatchToTheEnd();
        Frame.Run(1);
        // The prop belongs to the story and goes with it.
        Assert.Null(GameObject.Find("门2"));
    }

    [Fact]
    public void A_film_shows_its_pictures_in_turn_and_stays_on_the_last()
    {
        var screen = new GameObject("Film", true);
        var (image, film) = (screen.AddComponent<RawImage>(), screen.AddComponent<VideoPlayer>());
        screen.AddComponent<CGPlayer>();
        (film.Frames, film.FramesPerSecond) = ([new("first", 1, 1), new("last", 1, 1)], 2);
        Frame.Run(1);
        Assert.Null(image.Texture);
        film.Play();
        Frame.Run(0.2);
        Assert.Equal("first", image.Texture.Name);
        Frame.Run(2);
        Assert.Equal(("last", false), (image.Texture.Name, film.IsPlaying));
    }

    [Fact]
    public void Everybody_hears_of_start_and_end_in_order()
    {
        // Each entry holds the event's number, whether a story runs, the callbacks so far and the
        // number of recorded stories.
        var heard = new List<string>();
        foreach (var tag in new[] { UserEventType.POLYGONTOUCH_IGNORE_CLICK, UserEventType.START_STORY, UserEventType.END_STORY,
            UserEventType.END_STORY_AFTER })
            EventManager.Instance.AddEventListener(tag,
                (_, _) => heard.Add($"{(int)tag} {Manager.isStorying} {Ends} {Models.qzStoryModel.InterrupStoryVo.Count}"));
        Play("wait 1");
        // This start comes while the first story runs, so neither its story nor its callback may
        // ever take effect.
        Manager.StartStoryById(9001, () => Assert.Fail("A start during a story is ignored."));
        WatchToTheEnd();
        // The record is there from 1002 on. The callback has run by 1003, when the record still
        // stands, and by 1119 it is gone. Listeners can rely on this order.
        Assert.Equal(["1059 True 0 0", "1002 True 0 1", "1059 False 0 1", "1003 False 1 1", "1119 False 1 0"], heard);
    }

    [Fact]
    public void Each_build_waits_for_its_slot_and_an_ended_story_never_wakes_again()
    {
        // Only the slots of the table and the kennel are prepared. The third build brings no
        // event, so two are counted, and the story must not wait for it forever.
        StoryRehearsal.Prepare(Table);
        StoryRehearsal.Prepare(1009);
        Play("build openar_table\nbuild openar_kennel\nbuild openar_sign");
        int built = 0;
        EventManager.Instance.AddEventListener(UserEventType.SLOT_UNLOCK_COMPLETE, (_, _) => built++);
        WatchToTheEnd();
        Assert.Equal(2, built);
        Assert.Contains("table_1", TownSlotManager.Instance.GetLook(Table).Name);
        // The event a build waits for comes once more after the end, and must not set the playback
        // going.
        EventManager.Instance.DispatchEvent(UserEventType.SLOT_UNLOCK_COMPLETE, Table);
        Assert.Equal(QZStoryEngine.CutsceneState.Inactive, Playback.state);
        AssertTownIsFree();
    }

    [Fact]
    public void A_missing_story_calls_back_without_any_notice()
    {
        EventManager.Instance.AddEventListener(UserEventType.START_STORY, (_, _) => Assert.Fail("Nothing starts."));
        // Recorded beforehand, so that AssertTownIsFree proves that the record of a story that
        // can't be played is removed as well.
        Models.qzStoryModel.AddInterruptStoryId(404404, 1);
        Manager.StartStoryById(404404, () => Ends++, 1);
        AssertTownIsFree();
        Assert.Contains("no story 404404", Assert.Single(Faults));
        // This fault is expected, so it is taken off the list once checked.
        Faults.Clear();
    }

    [Fact]
    public void A_story_started_by_the_end_of_another_keeps_its_record_and_its_callback()
    {
        Manager.curStoryId = 77;
        // The callback of story 77 starts 9002 while 77 is still ending. What the ending clears
        // must be its own: the record, the story id and task 5 of the new one have to stay.
        Manager.StartStoryByJson(Story("wait 0.2"), () => Manager.StartStoryById(9002, () => Ends++, 5), 4);
        WaitFor(() => Manager.curStoryId == 9002);
        Assert.Equal([9002], Models.qzStoryModel.InterrupStoryVo.Keys);
        Assert.Equal(5, Manager.curTaskID);
        // Stopping by force calls back too, which brings Ends to the 1 that AssertTownIsFree
        // expects.
        Manager.StopStory(true);
        AssertTownIsFree();
    }

    [Theory]
    [InlineData("Orvia at gate\nOrvia: Hello.", 2.5)]
    [InlineData("photo story_hills", 0.7)]
    public void A_forced_stop_leaves_nothing_on_the_screen(string cues, double after)
    {
        Play(cues);
        Frame.Run(after);
        Manager.StopStory(true);
        AssertTownIsFree();
        // Long enough for a line that goes on by itself: no timer left over from the stopped story
        // may wake it.
        Frame.Run(31);
        Assert.Equal(QZStoryEngine.CutsceneState.Inactive, Playback.state);
    }

    [Fact]
    public void A_walk_follows_its_path_and_turns_at_the_corner_when_the_file_says()
    {
        // The path is 2 units right and 2 up, walked from second 1 to 5, so one unit a second. The
        // unknown NoSuchItem between the events must not keep the others from being read.
        Play(JObject.Parse("""
            {"duration":6,"list":[{"Type":"QZCharacterTrackGroup","ChaId":"2","list":[{"Type":"QZTransformTrack","list":[
             {"Type":"QZSetTransformEvent","TargetTransform":{"x":10,"y":10},"TargetAngle":180},{"Type":"NoSuchItem"},
             {"Type":"QZLegecyMoveAction","fireTime":1,"duration":4,"path":[{"x":12,"y":10},{"x":12,"y":12}]}]}]}]}
            """));
        var orvia = Manager.GetCharacter(Orvia);
        // The seconds add up. At 0.9 she still stands, at 2.0 she is halfway to the corner, at 4.0
        // halfway up after the turn, and at 5.5 she has arrived.
        foreach (var (seconds, x, y, angle) in new[] { (0.9, 10, 10, 180), (1.1, 11, 10, 90), (2.0, 12, 11, 0), (1.5, 12, 12, 0) })
        {
            Frame.Run(seconds);
            Assert.InRange(Vector2.Distance(orvia.GetPosition().AsVector2(), new(x, y)), 0, 0.05);
            Assert.InRange(Angles.Shortest(orvia.GetAngle(), angle), -1, 1);
        }
        WatchToTheEnd();
        // The place has to get into the saved model too, not only to the figure on the stage.
        Assert.Equal(12, Models.characterModel.GetChaVOById(Orvia).chaPos.Y, 0.01);
    }

    [Fact]
    public void A_skip_puts_cast_and_camera_where_watching_would_have_and_stops_at_the_naming()
    {
        const string Cues = "Orvia at gate\nOrvia: Hello.\nOrvia walks to terrace\n& camera on terrace close\nOrvia: Here.\nname dog\nwait 1";
        Play(Cues);
        WaitForLine();
        Manager.SkipStory();
        WaitFor(() => Find<CharacterNameViewLogic>() is not null);
        // Taken while the naming is open, the point at which the watched run is compared as well.
        var skipped = Shot();
        WatchToTheEnd();
        Assert.False(Manager.isSkip);
        Frame.Run(1);
        Play(Cues);
        GameWorld.WaitFor(() => Playback.runningTime > 1 && Find<CharacterNameViewLogic>() is not null, () =>
        {
            // Taps the dialog only, so that the naming stays open for the second shot.
            Dialog.OnClickDialog();
            Frame.Tick();
        });
        Assert.Equal(Shot(), skipped);

        static string Shot()
            => $"{Manager.GetCharacter(Orvia).GetPosition():0.00} {Manager.mCamera.Transform.Position:0.00} {Manager.mCamera.OrthographicSize:0.00}";
    }

    [Fact]
    public void A_script_walks_speaks_builds_and_ends_and_a_second_one_replaces_it()
    {
        var director = StoryDirector.Instance;
        director.Init();
        StoryRehearsal.Prepare(1009);
        // The next start replaces this script, whose callback must then never run.
        director.StartStoryByJson("DelayTimeCmd:{\"delayTime\":0.5}\nEndStoryCmd:", () => Assert.Fail("It was replaced."));
        director.StartStoryById(9003, () => Ends++);
        var lines = new HashSet<string>();
        GameWorld.WaitFor(() => Ends > 0, () =>
        {
            // Add is true only for a text not seen before, so each text is collected and tapped
            // here once.
            if (director.Dialog.dialog_down_arrow.ActiveInTree && lines.Add(director.Dialog.dialog_desc.Value))
                director.Dialog.OnClickDialog();
            Answer();
        });
        Assert.Contains(lines, line => line.Contains("Biscuit"));
        Assert.Equal(6.75, Models.characterModel.GetChaVOById(Dog).chaPos.X, 0.01);
        Assert.Contains("kennel_1", TownSlotManager.Instance.GetLook(1009).Name);
        Assert.False(director.IsStorying);
    }

    [Fact]
    public void Every_command_ends_even_without_data()
    {
        // Finds the types that derive directly from DirectorCmd<>. EndStoryCmd is left out because
        // it would end the script early; it is appended as the last line instead.
        var commands = typeof(StoryDirector).Assembly.GetTypes()
            .Where(type => type.BaseType is { IsGenericType: true } above && above.GetGenericTypeDefinition() == typeof(DirectorCmd<>))
            .Except([typeof(EndStoryCmd), typeof(EnterGameCmd)]);
        StoryDirector.Instance.ShareStage(Manager);
        // Nothing follows the colon, so each command has to cope without data and still let the
        // next one begin.
        StoryDirector.Instance.StartStoryByJson(string.Join('\n', commands.Select(type => type.Name + ":")) + "\nEndStoryCmd:", () => Ends++);
        WatchToTheEnd();
        // Missing data may be reported. Only getting to the end counts here.
        Faults.Clear();
    }

    [Fact]
    public void The_preview_leaves_the_players_save_alone()
    {
        Frame.Reset();
        Store.Open();
        Store.Set("precious", "1");
        StoryMain.Open();
        Frame.Run(0.1);
        Assert.False(Store.Has("precious"));
        // Saves within the preview on purpose: the player's store, opened again afterwards, must
        // still have its value.
        Store.Save();
        Frame.Reset();
        Store.Open();
        Assert.Equal("1", Store.Get("precious"));
    }

    static void GiveTheTrialATask() => StaticDataManager.instance.TaskMap.map[9001] = new() { TaskID = 9001 };
}
