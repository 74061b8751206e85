/*
 * The test deletes the saved game, starts afresh and plays like a newcomer until the task numbered
 * lastTask is complete and no guide is running. Half a second of game time passes each turn; then
 * a visible guide is followed, or PlayOn does one thing that a player would do. PlayOn reads the
 * state of the game's singletons, picks the first case that fits and acts through Press, TapAt or
 * a swipe. Once the loop ends, the guides met on the way must be marked as finished.
 */
using Look;
using QTK;

namespace Tests;

/// <summary>From the first word on, with all guides in each other's way and in that of stories and pop-ups.</summary>
public sealed class NewPlayerTests : GameWorld
{
    /// <summary>GUIDE_TASKS=26 plays on to hiring.</summary>
    static readonly int lastTask = (Environment.GetEnvironmentVariable("GUIDE_TASKS") ?? "8").ToInt();

    static GuideManager Guides => GuideManager.Instance;
    static TownTaskModel Tasks => Models.townTaskModel;

    [Fact]
    public void A_new_player_meets_every_guide_on_the_way()
    {
        // The one whom this world begins with has seen all.
        SeenSave.KnowsGuides = SeenSave.IsGreeted = false;
        // The folder has to be gone before Start, or the game would come up with what an earlier
        // run saved there.
        Frame.Reset();
        Directory.Delete(Home, true);
        Start();
        var film = Environment.GetEnvironmentVariable("GUIDE_PICTURES") is { } folder ? new Film(folder) : null;
        // A complete task is not enough: a guide that it set off is played to its end, so that it
        // too is finished when the checks come.
        for (int turn = 0, pictures = 0; !Tasks.IsTaskCompleteById(lastTask) || Guides.IsPlayGuide(); turn++)
        {
            // The limit grows with the goal: 8 tasks allow 3200 turns, at least 1600 seconds of
            // game time, before the test gives up and names the guide and the open views.
            if (turn == lastTask * 400)
            {
                film?.Picture("stuck");
                Assert.Fail($"Stuck in guide {Guides.GuideID}, before {string.Join(", ", ViewManager.viewLogicList.Select(view => view.Name))}");
            }
            Frame.Run(0.5);
            // The guide gets another half second to settle for the picture. It may go away
            // meanwhile, so it is looked up again before it is followed.
            if (GuideFollower.Shown() is not null)
            {
                Frame.Run(0.5);
                film?.Picture($"new-{++pictures:00}-L{GuideManager.Level}-{Guides.mGuideModel.CurGuideAnalyticData.guide_name}");
                if (GuideFollower.Shown() is not null)
                    GuideFollower.Follow(Frame.Tick);
            }
            else if (Guides.GuideView is not { NewFuncBg.GameObject.ActiveSelf: true } && Find<InterceptViewLogic>() is null)
                PlayOn();
        }
        string[] met = ["1_001_1", "1_001_2", "5_001", "5_006", "1_002", "3_002", "3_003", "3_004", "4_001", "4_002", "7_003_1", "7_003_2", "7_004"];
        Assert.All(met, guide => Assert.True(Guides.mGuideModel.IsFinish("Guide_" + guide), guide));
        Assert.False(Guides.mGuideModel.IsFinish("Guide_6_008"), "The challenge's clocks were explained too early.");
    }

    /// <summary>One thing that a player would do next.</summary>
    static void PlayOn()
    {
        // The order of these cases matters, for the first that fits takes the turn. A story gets
        // up to 60 answers in a turn but yields as soon as a guide begins.
        if (QZStoryManager.Instance.isStorying)
        {
            for (int i = 0; i < 60 && QZStoryManager.Instance.isStorying && !Guides.IsPlayGuide(); i++)
                StoryWorld.Answer();
        }
        else if (ViewManager.Instance.touchMaskActive)
            return;
        else if (Find<SuccessViewLogic>() is { } results)
            Press(CanPay && results.HomeBtn.GameObject.ActiveInTree ? "HomeBtn" : "CommonButton", "ConfirmBtn", "noThanksGO");
        else if (Find<FingerHintViewLogic>() is { letterBoxes: [var cell, ..] })
            TapAt(Nodes.Middle(cell.GameObject));
        else if (Press("quickCoinsBtn", "ClaimBtn", "receive", "PlainBtn", "BoomingNode_baioti/Shade"))
            return;
        else if (TaskViewLogic.isOpen && ViewManager.Instance.openViewIdx == 1 && (!TaskViewLogic.taskLogic.IsIdle || CanPay))
            Press("completeNode_completeBtn", "quickNode_quickBtn", "startNode_starBtn", "quickNode_starBtn", "starAndAdNode_starBtn");
        else if (Guides.mGameUIViewLogic is { DisableDraw: false })
        {
            // The pattern demands at least one open word, so there is one to pick from.
            if (IsPlaying && Guides.mGameViewLogic.nowPlane.GetUnDoneWordList() is [_, ..] open)
                Swipe(open[Rng.Shared.Next(open.Count)]);
        }
        else if (!Press(CanPay ? "TaskBtn" : "PlayGameBtn") && ViewManager.Instance.HasDialog)
            ViewManager.Instance.OnBackPressed();
    }

    /// <summary>
    /// One task is enough. A task in STOP counts once the stars reach its price: with PropNum 3,
    /// two stars fail and three pass.
    /// </summary>
    static bool CanPay => Tasks.GetReceiveTaskList().Exists(task => task.TaskStatus != TownTaskState.STOP || task.PropNum <= Count(EItemID.Star));

    /// <summary>The first of these buttons that is in reach.</summary>
    static bool Press(params string[] names)
    {
        // Names are tried in the order given, and one that is missing or out of sight is passed
        // over, so callers put the button they prefer first.
        if (names.Select(Nodes.Find).FirstOrDefault(button => button is not null && GuideSpot.IsInSight(button)) is not { } found)
            return false;
        TapAt(Nodes.Middle(found));
        return true;
    }

    static void TapAt(Vector2 place)
    {
        // A frame runs after the press and another after the release, so the game sees them as two
        // steps.
        Input.Press(place);
        Frame.Tick();
        Input.Release(place);
        Frame.Tick();
    }
}
