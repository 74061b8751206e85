/*
 * Follows server events through their states: played, shown, ended and forgotten. List hands runs
 * to the activity manager as a server answer would, Skip moves the clock, and the models Fair and
 * EggHunt take up runs of the shared kind 9001. Start makes a fresh model that reads what was
 * stored before, which is how the tests see that state outlives a restart. GetStatus(true) can
 * itself move a run on, so the number of calls matters.
 */
using Newtonsoft.Json.Linq;
using QTK;

namespace Tests;

/// <summary>An event from the server's list to its end.</summary>
public sealed class ActivityTests : GameWorld
{
    const string Kind = "9001";

    sealed class Fair : ActivityBaseDataModel
    {
        protected override bool IsReached => true;
        public override void InitData() => activityTypeId = Kind;
    }

    sealed class EggHunt : CommonConversionBaseModel
    {
        protected override bool IsReached => true;
        public override void InitData()
        {
            (activityTypeId, m_ConversionCurrencyId) = (Kind, (int)EItemID.EasterEgg);
            // The kind and the currency are set first, so that the base finds them when it
            // initialises.
            base.InitData();
        }
    }

    public ActivityTests() => Restart();

    static T Start<T>() where T : BaseModel, new()
    {
        var model = new T();
        model.InitModel();
        return model;
    }

    /// <summary>Played for 100 seconds from now, and shown for 50 more.</summary>
    static ActivityVO Run(string id, string label = "natural") => new()
    {
        id = id, activityId = Kind, type = 1, countdown = 1, show = 1, labels = [label],
        beginTime = WallClock.UnixSeconds - 1, endTime = WallClock.UnixSeconds + 100, showTime = WallClock.UnixSeconds + 150,
    };

    static void List(params ActivityVO[] runs) => ActivityManager.Instance.GetActivityCallback(new { activities = runs.ToDictionary(run => run.id) });
    static void Skip(int seconds) => WallClock.Skip(TimeSpan.FromSeconds(seconds));

    [Fact]
    public void A_run_is_played_shown_and_forgotten_and_outlives_a_restart()
    {
        var fair = Start<Fair>();
        // Both runs have the same kind but different labels, and it is run 7 that the model takes
        // up.
        List(Run("7"), Run("8", "whale"));
        Assert.Equal(("7", ActivityStatus.PLAYING), (fair.activityDataVo.activitySoleId, fair.GetStatus(true)));
        Assert.InRange(fair.GetCountDown(ActivityStatus.DEFAULE_PARAM), 99, 100);
        Restart();
        // A finished run is let go only after the comparison with the server, so the steps below
        // need it to be over.
        WaitFor(static () => ServerManager.Instance.IsCompared);
        fair = Start<Fair>();
        Skip(101);
        // After 101 seconds the run is past its end at 100 but before 150, when showing stops.
        Assert.Equal(ActivityStatus.SHOW, fair.GetStatus(true));
        Skip(50);
        // At 151 seconds the first call reports END and forgets the run, so the second finds NONE.
        Assert.Equal([ActivityStatus.END, ActivityStatus.NONE], [fair.GetStatus(true), fair.GetStatus(true)]);
        Assert.Equal("", Start<Fair>().activityDataVo.activitySoleId);
    }

    [Fact]
    public void A_run_that_is_over_waits_until_it_is_known_what_another_computer_has_done()
    {
        Start<Fair>();
        List(Run("7"));
        Skip(200);
        Restart();
        var fair = Start<Fair>();
        // Before the comparison the run is reported as ended but keeps its id, so nothing is lost
        // yet. After it, one more END is reported and then NONE.
        Assert.Equal((false, ActivityStatus.END, "7"), (ServerManager.Instance.IsCompared, fair.GetStatus(true), fair.activityDataVo.activitySoleId));
        WaitFor(static () => ServerManager.Instance.IsCompared);
        Assert.Equal([ActivityStatus.END, ActivityStatus.NONE], [fair.GetStatus(true), fair.GetStatus(true)]);
    }

    [Fact]
    public void The_server_moves_a_run_or_stops_it_and_one_to_come_waits()
    {
        var fair = Start<Fair>();
        var (run, later) = (Run("7"), Run("9"));
        later.beginTime += 50;
        List(run, later);
        fair.SetBeginHadPopStatus();
        run.endTime += 20;
        List(run);
        // The same id with a later end updates the run in place, and the mark set by
        // SetBeginHadPopStatus survives.
        Assert.Equal((run.endTime, true), (fair.activityDataVo.endTime, fair.GetBeginHadPopStatus()));
        run.stop = 1;
        List(run);
        Assert.False(fair.CheckOpen());
    }

    [Fact]
    public void A_currency_drops_by_level_climbs_the_ladder_in_order_and_what_is_left_is_changed()
    {
        var hunt = Start<EggHunt>();
        var run = Run("7");
        run.type = ActivityVO.StartedByModel;
        run.parameters = new JObject { ["ClearanceReward"] = "9;3,1|20;5,21", ["Ratio"] = "10|1001", ["RewardConfig"] = "1|1001|50|4;2|1001|2|6;1|2" };
        List(run);
        // Level 0 gets nothing, the entry ending in 1 gives 3 up to level 20, and the one ending
        // in 21 gives 5 from there.
        Assert.Equal([0, 3, 5], new[] { 0, 20, 21 }.Select(level => hunt.GetSettlementAddItemVoData(level).num));
        hunt.SetUnLockNum(1);
        // One step is unlocked, so the need is the last number of the second step, 6. With both
        // unlocked it is 0.
        Assert.Equal(6, hunt.GetCurrentNeedItemNum());
        hunt.SetUnLockNum(1);
        // The second step is unlocked but waits because the first is not claimed. A new model
        // gives this answer, so the unlocked number was stored.
        Assert.Equal(CommonConversionBaseModel.Waiting, Start<EggHunt>().GetCurrentCanClamState(1, 2, true));
        hunt.SetRewardState(0, CommonConversionBaseModel.Claimed);
        Assert.Equal((1, 0), (hunt.GetCurrentCanClamIdx(2), hunt.GetCurrentNeedItemNum()));

        Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 25);
        Skip(200);
        // The time is over, but 25 eggs are left, so the state is REWARD and not END. At 10 to
        // one, 25 make 2.5, which comes out as 3.
        Assert.Equal((ActivityStatus.REWARD, 3), (hunt.GetStatus(true), hunt.GetOverSettlement().num));
        List(run, Run("8"));
        // Taking up run 8 starts the ladder again, with nothing unlocked.
        Assert.Equal(("8", 0), (hunt.activityDataVo.activitySoleId, hunt.GetUnLockNum()));
    }
}
