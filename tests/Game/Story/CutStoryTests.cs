/*
 * Plays the stories of the first tasks, cuts each one off after its first line, its second and so
 * on, and compares the town after a restart with the one that full watching leaves. A copy of the
 * save, taken before the task, is the common start: GoBack puts it back before each try. Watch
 * plays up to a line, and Finish closes the task so that the next one gets listed.
 */
using QTK;

namespace Tests;

/// <summary>The game is closed at each line of the first two tasks' stories. DAYS=2 takes those of whole days.</summary>
public sealed class CutStoryTests() : TaskWorld(true)
{
    const int PlayerNamed = 1, DogNamed = 2;

    /// <summary>
    /// Zero, also when DAYS is missing or no number, means the first two tasks.
    /// </summary>
    static readonly int days = int.TryParse(Environment.GetEnvironmentVariable("DAYS"), out int number) ? number : 0;

    string Kept => Path.Combine(Home, "kept.db");

    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_story_has_all_that_it_gives_and_both_names()
    {
        while (Listed is [var task, ..] && (days == 0 ? task <= DogNamed : Tasks.GetTaskDay() <= days))
        {
            // Saved first, so that the copied file holds the state just before this task.
            Store.Save();
            File.Copy(DataFolder.File("store.db"), Kept, true);
            Watch(task, int.MaxValue);
            var whole = Town();
            for (int line = 1; ; line++)
            {
                GoBack();
                // True means that the story has fewer lines than this, so each one has been tried.
                // The task has then been watched whole and can be finished.
                if (Watch(task, line))
                    break;
                Store.Save();
                Restart();
                Frame.Run(1);
                Assert.Equal(whole.Prepend($"task {task}, line {line}"), Town().Prepend($"task {task}, line {line}"));
                // Task 1 demands the player's name only, task 2 both, even when the cut comes at
                // the first line.
                Assert.Equal((task >= PlayerNamed, task >= DogNamed), (Models.userDataModel.UserName.Length > 0, Models.userDataModel.PetName.Length > 0));
            }
            Finish(task);
        }
    }

    [Fact]
    public void Whoever_leaves_before_the_dog_has_a_name_is_asked_again_until_he_answers()
    {
        Watch(PlayerNamed, int.MaxValue);
        Finish(PlayerNamed);
        Watch(DogNamed, 1);
        for (int start = 0; start < 2; start++)
        {
            Store.Save();
            Restart();
            WaitFor(static () => Find<CharacterNameViewLogic>() is not null);
        }
        Find<CharacterNameViewLogic>().NameInput.Value = "Rex";
        Find<CharacterNameViewLogic>().OnConfirmClick();
        Store.Save();
        Restart();
        Frame.Run(3);
        Assert.Null(Find<CharacterNameViewLogic>());
        Assert.Equal("Rex", Models.userDataModel.PetName);
    }

    void GoBack()
    {
        // The file is exchanged between the reset and the start, so that the new game opens the
        // kept save.
        Frame.Reset();
        File.Copy(Kept, DataFolder.File("store.db"), true);
        Start();
        Frame.Run(1);
    }

    /// <summary>Starts a task and watches its story up to a line.</summary>
    /// <returns>Whether the story has ended before that.</returns>
    static bool Watch(int task, int line)
    {
        var received = Tasks.GetTownTaskVO(task);
        TownTaskManager.Instance.TriggerTask(received);
        // Recorded before it plays, so that a save made in the middle holds the record.
        Models.qzStoryModel.AddInterruptStoryId(received.StoryID, task);
        TownTaskManager.Instance.PlayTaskStory(received, null);
        WaitFor(() => IsStorying);
        for (string last = ""; IsStorying;)
        {
            StoryWorld.Answer();
            string now = QZStoryManager.Instance.Dialog.dialog_desc.Value;
            if (now != last && --line == 0)
                return false;
            last = now;
        }
        Frame.Run(1);
        return true;
    }

    static void Finish(int task)
    {
        if (StateOf(task) == TownTaskState.STASRT)
        {
            Tasks.SetTaskVoStatus(task, TownTaskState.TODO_COMPLETE);
            Tasks.PlayFinishStory(task, null);
            WatchStory();
        }
        Tasks.SetTaskVoStatus(task, TownTaskState.END);
        if (Tasks.IsOpenTaskGift(true) is > 0 and var day)
        {
            Tasks.ReceiveAward(day, true);
            Tasks.UpdateDay(task);
        }
        Restart();
        Frame.Run(1);
    }

    /// <summary>But for the names, which are drawn when nobody has chosen them.</summary>
    static List<string> Town() => LostSaveTests.Game().FindAll(static line => !line.StartsWith("names "));
}
