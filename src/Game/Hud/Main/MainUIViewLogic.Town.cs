/*
 * Opens the town's features from the main screen and shows how they stand. The press handlers
 * check for a story or several fingers where that matters, report some presses, and go through
 * OpenFeature, which opens a view by name. UpateTaskBtnView and UpdateCookBookView bring the
 * buttons' looks up to date, while PlayTownButtons lets them come or go together.
 */
using System.Globalization;
using QTK;

// The buttons that lead into the town: tasks, recipes, staff, costumes. Each is on the main screen from the day its feature opens.
public sealed partial class MainUIViewLogic
{
    const int StaffCondition = 21;
    const int LastDayBeforeDownload = 7;

    /// <summary>1 when the player asked for the tasks, 2 when a place in the town did.</summary>
    public static int toTaskType;

    [Optional] public AniButton TaskBtn;
    [Optional] public Animation TaskBtnAni;
    [Optional] public Puppet taskSkeleton;
    [Optional] public AniButton RecipeBtn;
    [Optional] public Animation RecipeBtnAni;
    [Optional] public Image RecipeLearned;
    [Optional] public GameObject NpcEmployBtnPosition;
    [Optional] public Animation NpcEmployBtnAni;

    static bool IsStorying => QZStoryManager.Instance.isStorying;
    static bool CanHire => ConditionCtrl.GetConditionById(StaffCondition);

    public void showTaskView()
    {
        if (IsStorying)
            return;
        // Set before the view opens, so that it already holds the player's own request by then.
        toTaskType = 1;
        Report(0);
        OpenFeature("TaskView");
    }

    public void showCookBookView()
    {
        // The callback refreshes the recipe button, since what happens in the book can change its
        // mark.
        if (!IsStorying && !MainUIButtonLogic.IsMutipleTouch())
            OpenFeature("CookBookView", true, UpdateCookBookView);
    }

    public void DoCosplay()
    {
        if (IsStorying)
            return;
        Report(1);
        OpenFeature("CosplayView");
    }

    public void OnClickNpcEmploy()
    {
        if (!MainUIButtonLogic.IsMutipleTouch())
            Player.npcEmployModel.ShowNpcEmployNpcSlotView(true);
    }

    public void DoChallengeLevel() => Player.challengeLevelModel.OpenChallengeView(true);

    /// <summary>Waves when a task is done or can be paid for.</summary>
    public void UpateTaskBtnView()
    {
        if (!taskSkeleton.Exists())
            return;
        var tasks = Player.townTaskModel;
        var received = tasks.GetReceiveTaskList();
        // The order of the cases decides. && binds before ||, so this is idle either from day 7 on
        // while the static data isn't loaded, or when no task is received and all are complete.
        if (tasks.GetTaskDay() >= LastDayBeforeDownload && !StaticDataManager.instance.IsLoadFinish(false) || received.Count == 0 && tasks.IsAllTaskComplete())
            taskSkeleton.SetAnimation(0, "idle", true);
        else if (tasks.IsTaskComplete())
            taskSkeleton.SetAnimation(0, "show_T", true);
        else if (received is not [var first, ..])
            taskSkeleton.SetAnimation(0, "idle", true);
        else if (first.Props is (int)EItemID.Star or (int)EItemID.AD_Star)
            taskSkeleton.SetAnimation(0, Player.itemDataModel.GetItemNum((int)EItemID.Star) >= first.PropNum ? "show_W" : "idle", true);
    }

    public void UpdateCookBookView()
    {
        var recipes = Player.cookBookModel;
        RecipeBtn.SetSelfActive(recipes.IsFinishOpen());
        RecipeLearned.SetSelfActive(recipes.IsShowRedPoint());
    }

    void PlayTownButtons(bool show)
    {
        if (TaskBtn.Exists())
            SubPlayAnimation(TaskBtn.GameObject, TaskBtnAni, show);
        if (RecipeBtn.Exists())
        {
            if (Player.cookBookModel.IsOpenCookBook())
                SubPlayAnimation(RecipeBtn.GameObject, RecipeBtnAni, show);
            // Has to follow the animation, which switches the button on when showing. A book that
            // is open but has not finished its opening would otherwise appear too early.
            if (!Player.cookBookModel.IsFinishOpen())
                RecipeBtn.SetSelfActive(false);
        }
        if (NpcEmployBtnPosition.Exists() && CanHire)
            SubPlayAnimation(NpcEmployBtnPosition, NpcEmployBtnAni, show);
    }

    static void OpenFeature(string view, bool animate = false, Action onComplete = null)
    {
        // An unknown name does nothing: no view opens, and onComplete isn't called.
        if (Views.Has(view))
            ViewManager.Instance.ShowView(view, null, ViewManager.ViewLayer.NORMAL, animate, onComplete);
    }

    /// <summary>
    /// Button is 0 for tasks, 1 for costumes and 2 for play; the last is sent as {"g_open_UI":2}.
    /// The invariant culture keeps the number's form independent of the device's language.
    /// </summary>
    static void Report(int button)
        => AnalyticInit.OnEvent("g_main_ui", string.Create(CultureInfo.InvariantCulture, $$"""{"g_open_UI":{{button}}}"""));
}
