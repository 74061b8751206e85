/*
 * Checks the helpers that play clips and report their end, the floating number, the cloud curtain
 * and the choice of music. Callbacks and events write into Story, and Told hands that text over
 * and empties it, so each assertion sees only what came since the last. The music tests read the
 * playing source's name through Playing and step through tunes with Listen. Time moves only
 * through the Frame calls, so the order of play, run and assert matters.
 */
using QTK;

namespace Tests;

/// <summary>Clips that tell, floating numbers, clouds and music.</summary>
public sealed class ClipTests() : ViewWorld(("Dancer", """
    <object>
      <Animation playAutomatically="false">
        <clip name="spin" wrap="Loop"><key at="0" turn="0"/><key at="0.5" turn="90"/></clip>
        <clip name="bow"><key at="0" turn="0"/><key at="0.4" turn="20"/><event at="0.1" call="onFrameEvent" text="low"/><event at="0.2" call="onComplete" text="bow"/></clip>
        <clip name="hello" use="pop-in"/>
      </Animation>
    </object>
    """), ("Cloudless", """<view class="UICloudFlipEffectViewLogic" isFullScene="false"><image name="mImgBg"/><Animation/><node name="mAnim"><Animation/></node></view>"""))
{
    [Fact]
    public void Clips_tell_when_they_end()
    {
        var dancer = Views.Create("Dancer").GetComponent<Animation>();
        // The loop declares no event, so its end has to be reported by the helper. Starting it
        // again must not lose the callbacks of the earlier starts.
        for (int i = 0; i < 3; i++)
            UserAnimationHelper.Play(dancer, "spin", name => Story.Add(name), null, 2);
        Frame.Run(0.8);
        Assert.Equal("spin, spin, spin", Told());

        // The clip lasts 0.4 seconds but calls onComplete at 0.2. It must be told once, so no
        // second end may be added to a clip that has one.
        UserAnimationHelper.PlayCrossFade(dancer, "bow", 0, name => Story.Add(name), data => Story.Add(data));
        Frame.Run(0.6);
        // It says so itself, at a time of its own.
        Assert.Equal("low, bow", Told());

        // This callback hears a clip that was played without one of its own, hence "any bow". The
        // last clip brings its own, so it tells "hello" and not "any hello".
        dancer.GetComponent<UserAnimationFrameEvent>().onCompleteCallback = name => Story.Add("any " + name);
        UserAnimationHelper.Play(dancer, "bow");
        Frame.Run(0.6);
        UserAnimationHelper.Play(dancer, "hello", name => Story.Add(name));
        Frame.Run(1);
        Assert.Equal("any bow, hello", Told());
        // The third start of "spin" must not add a third end event: each clip has exactly one,
        // whether declared or added.
        Assert.All(Enumerable.Range(0, dancer.Count), i => Assert.Single(dancer[i].Clip.Events, e => e.Method == "onComplete"));
    }

    [Fact]
    public void A_number_floats_up_and_is_gone()
    {
        EventManager.Instance.AddEventListener(UserEventType.MAIN_POP_CLOSE_SHOW, (_, _) => Story.Add("next"));
        var number = Manager.ShowView<Ani_UIpiaoziLogic>(null, ViewManager.ViewLayer.MESSAGE, false).GetComponent<Ani_UIpiaoziLogic>();
        number.PlayTextAnim(25, () => Story.Add($"done {number.Exists()}"));
        Assert.Equal(("+25", 1), (number.numLab.Value, Manager.openViewIdx));
        // With game time stopped the number must still rise and finish. Its callback runs while it
        // exists, the close event follows, and then the count of open views is back at 0.
        Clock.Scale = 0;
        Frame.Run(1.3);
        Assert.Equal(("done True, next", false, 0), (Told(), number.Exists(), Manager.openViewIdx));
    }

    [Fact]
    public void Clouds_hide_what_changes()
    {
        Action part = null;
        EventManager.Instance.AddEventListener(UserEventType.TOP_PUSH_SUB_LIST, (_, cell) => Story.Add($"bar {((TopViewSubCell)cell).uiList.Length}"));
        EventManager.Instance.AddEventListener(UserEventType.TOP_POP_SUB_LIST, (_, _) => Story.Add("bar back"));
        UICloudFlipEffectViewLogic.Show(null, next =>
        {
            Story.Add("covered");
            part = next;
        }, () => Story.Add("parting"));
        Frame.Run(2);
        Assert.Equal(("bar 0, covered", false, false), (Told(), Pointers.Enabled, Manager.backPressedActive));
        // The clouds stay shut until the callback they handed over is called. The second call must
        // change nothing, so each line is told once.
        part();
        part();
        Assert.Equal("bar back, parting", Told());
        Frame.Run(2);
        Assert.Equal((true, true, 0), (Pointers.Enabled, Manager.backPressedActive, ViewManager.viewLogicList.Count));

        // Taken away early, without clips, or with nothing to do: touches come back.
        UICloudFlipEffectViewLogic.Show(null, _ => Story.Add("never"), null);
        Frame.Run(0.2);
        Manager.CloseAllView();
        Assert.Equal((true, true), (Pointers.Enabled, Manager.backPressedActive));
        // Its Animation components have no clips, so no clip end can free the touches; they must
        // come back all the same.
        Manager.ShowView("Cloudless", null, ViewManager.ViewLayer.DIALOG, false);
        Assert.False(Pointers.Enabled);
        Frame.Run(0.2);
        Assert.Equal((true, 0), (Pointers.Enabled, ViewManager.viewLogicList.Count));
    }

    /// <summary>
    /// Null when nothing plays. SingleOrDefault throws if two sources play at once, so tunes that
    /// overlap fail the test as well.
    /// </summary>
    static string Playing => Scenes.Active.RootObjects.SingleOrDefault(static o => o.GetComponent<AudioSource>() is { IsPlaying: true })?.Name;

    static List<string> Listen(GameMusicController music, int count)
    {
        var heard = new List<string>();
        for (int i = 0; i < count; i++)
        {
            // A level is over before its tune is.
            music.PlayMusic();
            heard.Add(Playing);
            music.StopMusic();
        }
        return heard;
    }

    [Fact]
    public void Every_tune_plays_once_before_any_comes_again_and_none_twice_running()
    {
        var heard = Listen(GameMusicController.OfLevels, 40);
        // Forty plays make ten rounds of four different tunes. The pairs below also cover the seam
        // between rounds, such as the fourth and fifth play.
        Assert.All(heard.Chunk(4), static round => Assert.Equal(4, round.Distinct().Count()));
        Assert.All(heard.Zip(heard.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void Only_winter_has_a_tune_of_its_own_and_it_takes_turns_with_the_others()
    {
        const string winter = "music_main_scene_shengdanjie_1";
        var town = new MainMusicController();
        town.PlayMusic();
        string usual = Playing;
        void Dress(CosplayChooseType season) => EventManager.Instance.DispatchEvent(UserEventType.TOWNMAP_ACTIVE_HANDLE, season);
        Dress(CosplayChooseType.Halloween);
        Assert.Equal(usual, Playing);
        Dress(CosplayChooseType.Christmas);
        Assert.Equal(winter, Playing);
        Dress(CosplayChooseType.NewYear);
        // The turn starts with the usual tune because winter was the last one heard: changing from
        // Christmas to NewYear keeps both the winter tune and its place.
        Assert.Equal([usual, winter, usual, winter], Listen(town, 4));
        // One winter season follows the other while a level is open.
        GuideManager.Instance.mGameViewLogic = new GameObject("Level").AddComponent<GameViewLogic>();
        Dress(CosplayChooseType.None);
        Dress(CosplayChooseType.Christmas);
        Assert.Equal([usual, winter], Listen(town, 2));
        EngineObject.Destroy(GuideManager.Instance.mGameViewLogic.GameObject);
        // The destroyed level needs a frame to be gone before the season changes again.
        Frame.Tick();
        Dress(CosplayChooseType.None);
        Assert.Equal([usual, usual], Listen(town, 2));
        // After the exit the controller must no longer answer a change of season, so the event
        // below starts nothing.
        town.OnExit();
        AudioManager.Instance.StopMusic();
        Dress(CosplayChooseType.Christmas);
        Assert.Null(Playing);
    }

    [Fact]
    public void A_tune_that_was_switched_off_and_on_is_heard_to_its_end()
    {
        var music = GameMusicController.OfLevels;
        music.PlayMusic();
        string first = Playing;
        float length = GameObject.Find(first).GetComponent<AudioSource>().Clip.Length;
        Frame.Run(length / 2);
        AudioManager.Instance.SetMusicSwitch(false);
        AudioManager.Instance.SetMusicSwitch(true);
        // Being switched on again starts the tune from its beginning. With a tune of 60 seconds,
        // it is cut at 30 and still plays 59 seconds later; after 62 there is silence, and after
        // 65 another tune plays. Had it gone on from the middle, it would have ended at 30.
        Frame.Run(length - 1);
        Assert.Equal(first, Playing);
        Frame.Run(3);
        Assert.Null(Playing);
        Frame.Run(3);
        Assert.NotNull(Playing);
        Assert.NotEqual(first, Playing);
        music.StopMusic();
    }
}
