/*
 * Shows the goals of a level on a panel that slides in, then sends each goal to its place.
 * ShowUISlider starts it, gathers the goals and schedules SendGoals; OnPressMask can bring that
 * call forward. SendGoals hands ordinary goals on by the FlyCollectItemToLetter event and flies
 * the combo gift to the combo bar itself. When there is nothing to show, SwitchGameState is
 * dispatched at once.
 */
using System.Globalization;
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Before the level begins, its goals are shown and fly to where they lie.</summary>
public sealed class GoalIntro : ScreenPart
{
    const int PanelHeight = 238;
    const float EnterSeconds = 0.3f;
    const float ReadingSeconds = 1.5f;
    /// <summary>For goals that the player knows from other levels.</summary>
    const float GlanceSeconds = 0.4f;
    /// <summary>
    /// The panel's background leaves first, and the items start this much later.
    /// </summary>
    const float ItemsFollow = 0.2f;
    const string KnownGoalsKey = "KNOWN_GOALS";

    public ComboViewLogic ComboView;

    /// <summary>
    /// True while no goals wait to be sent. It starts as true because OnPressMask may be called
    /// before there is a panel.
    /// </summary>
    bool areGoalsRead = true;

    public UICollectItemsPanel CollectItemsPanel { get; private set; }

    public override void Begin() => Hear(Level.ShowUISlider, ShowUISlider);

    /// <summary>The board stands. Once a level the goals are shown; then the player may begin.</summary>
    void ShowUISlider(int tag, object data)
    {
        if (Record.HasShowCollectPanel)
        {
            Dispatch(Level.SwitchGameState);
            return;
        }
        // Saved before the panel appears, so a level left during the intro does not show it again.
        Record.HasShowCollectPanel = true;
        Player.gameDataModel.SaveGameData();
        var goals = GatherGoals();
        if (goals.Count == 0)
        {
            Dispatch(Level.SwitchGameState);
            return;
        }
        Dispatch(Level.LockUI);
        string template = Stage.m_mainStage.isHardLevel == 1 ? "PanelectItemsPanelHard" : "PanelectItemsPanel";
        if (Load<GameObject>(template) is not { } panel)
        {
            // Without a panel nothing can fly, so the gift is put on the combo bar directly and
            // the level goes on.
            ShowGift();
            Dispatch(Level.SwitchGameState);
            return;
        }
        CollectItemsPanel = ComponentUtil.CreateGameObject(panel, Transform).GetComponent<UICollectItemsPanel>();
        var rect = CollectItemsPanel.RectTransform;
        rect.SetSize(new(RectTransform.Width, PanelHeight));
        rect.AnchoredPosition = new(0, -0.6f * RectTransform.Height);
        CollectItemsPanel.Init(goals, Screen.resLoader);
        PlaySound("sound_Level_prop_show");
        rect.LocalMoveYTo(100, EnterSeconds).SetEase(Ease.OutBack);
        areGoalsRead = false;
        // The wait is 0.3 s if the stroke is ahead, 0.7 s for known goals and 1.8 s for new ones.
        // KnowsAll also stores what it sees, and it is not called when the stroke is ahead, so
        // those goals are not noted as known.
        Restart(SendGoals, EnterSeconds + (GetComponent<WheelStroke>().IsAhead ? 0 : KnowsAll(goals) ? GlanceSeconds : ReadingSeconds));
    }

    /// <summary>Whether the player has seen all these kinds before. From now on he has.</summary>
    static bool KnowsAll(List<ElementInfoVo> goals)
    {
        string known = Store.Get(KnownGoalsKey);
        // Except also removes duplicates. With "1;5" stored and goals of types 5, 7 and 7, only 7
        // is fresh and "1;5;7" is stored.
        var fresh = goals.Select(static goal => goal.Type.ToString(CultureInfo.InvariantCulture)).Except(known.Split(';')).ToList();
        if (fresh.Count == 0)
            return true;
        Store.Set(KnownGoalsKey, string.Join(';', fresh.Prepend(known)));
        return false;
    }

    /// <summary>Who has seen the goals need not wait.</summary>
    public void OnPressMask()
    {
        if (areGoalsRead)
            return;
        // The scheduled call must go, or the goals would be sent a second time.
        Screen.UnSchedule(SendGoals);
        SendGoals(0);
    }

    /// <summary>
    /// Collects the items of the four goal rows, leaving out those that are null, and adds the
    /// combo gift if there is one. Only the first ComboExtraWord entry counts, and its threshold
    /// goes along with it.
    /// </summary>
    List<ElementInfoVo> GatherGoals()
    {
        var stage = Stage.m_mainStage;
        var goals = new List<ElementInfoVo>();
        foreach (var row in (GamePlayCsvData[])[stage.collectItem2PassStageConfig, stage.challengeGamePlayConfig, stage.challengeGamePlayCookbookConfig,
            stage.challengeJumpCookbookConfig])
            if (row is not null)
                goals.AddRange(row.GetCollectItems());
        if (stage.comboPlayData is not { } combo || combo.GetComboReward() is null)
            return goals;
        foreach (var (threshold, item) in combo.ComboStarTab)
            if (item.id == (int)EItemID.ComboExtraWord)
            {
                goals.Add(new("", threshold, item.id, item.num));
                break;
            }
        return goals;
    }

    /// <summary>
    /// Called by the scheduler or by OnPressMask, which passes 0; the elapsed time is not used. The
    /// flag is set first, so further presses do nothing.
    /// </summary>
    void SendGoals(float dt)
    {
        areGoalsRead = true;
        var panel = CollectItemsPanel;
        foreach (var item in panel.ItemList)
            item.StepCount.Hide();
        panel.BackImage.Transform.LocalMoveYTo(1100, UICollectItem.FlightSeconds).SetEase(Ease.InSine);
        Screen.After(ItemsFollow, () =>
        {
            PlaySound("sound_Level_food_inlay");
            Player.gameDataModel.SaveGameData();
            foreach (var item in panel.ItemList)
                if (item.ItemVoList[0].Type == (int)EItemID.ComboExtraWord)
                    FlyToBar(item);
                else
                    Dispatch(Level.FlyCollectItemToLetter, item);
        });
    }

    /// <summary>The gift takes its place on the combo bar.</summary>
    void FlyToBar(UICollectItem item)
    {
        // Without a combo box there is nowhere to fly, but the game state still has to move on.
        if (!ComboView.ComboBox.Exists())
        {
            item.Hide();
            Dispatch(Level.SwitchGameState);
            return;
        }
        var t = item.Transform;
        // The parent's scale multiplies the item's own, so it is divided out: a box 90 wide, a
        // sprite 180 wide and a parent scale of 0.5 give 90 / 180 / 0.5 = 1.
        t.ScaleTo(ComboView.ComboBox.RectTransform.Width / item.ItemSprite.RectTransform.Width / t.Parent.LocalScale.X, UICollectItem.FlightSeconds);
        t.MoveTo(ComboView.ComboBox.Transform.Position, UICollectItem.FlightSeconds).SetEase(Ease.InOutSine).OnComplete(() =>
        {
            item.Hide();
            ShowGift();
            Dispatch(Level.SwitchGameState);
        });
    }

    void ShowGift()
    {
        if (!ComboView.ComboBox.Exists())
            return;
        ComboView.ComboBox.SetActive(true);
        ComboView.ComboBox.Transform.PunchScale(new(0.25f, 0.25f, 0), 0.4);
    }
}
