using QTK;

/// <summary>The three notices that can stand in the tasks' place: more to fetch, more prosperity needed, all done.</summary>
public sealed class TaskNoticePanels : Component
{
    /// <summary>The card is lower by this when no level is left to play.</summary>
    public const float ButtonRow = 60;

    public GameObject HotUpdateItem, BoomingLiveItem, AllTaskCompleteItem, PlayBtn;
    public Text booming_title, booming_dec, allTaskC_dec;
    /// <summary>A row for the level's digits.</summary>
    public Transform BoomingLvNode;

    public void Show(EventTaskType kind, TaskViewLogic hub)
    {
        GameObject.SetActive(true);
        HotUpdateItem.SetActive(kind == EventTaskType.HOT_UPDATE);
        BoomingLiveItem.SetActive(kind == EventTaskType.BOOM_LEVEL);
        AllTaskCompleteItem.SetActive(kind == EventTaskType.ALL_TASK_COMPLETE);
        if (PlayBtn.ActiveSelf != MainLevel.IsLeft)
            AllTaskCompleteItem.RectTransform.SetSize(1, AllTaskCompleteItem.RectTransform.Height + (MainLevel.IsLeft ? ButtonRow : -ButtonRow));
        PlayBtn.SetActive(MainLevel.IsLeft);
        if (kind != EventTaskType.BOOM_LEVEL)
            return;
        int level = hub.confit_BoomingLevel >= 1 ? hub.confit_BoomingLevel : ConditionCtrl.GetConditionParmByIndex(TownModel.CoastOpenCondition, 0);
        BoomingLvNode.DestroyAllChild();
        foreach (char digit in $"{level}")
        {
            var image = new GameObject("BoomingLv", true).AddComponent<Image>();
            image.Transform.SetParent(BoomingLvNode, false);
            image.Sprite = hub.Load<Sprite>("ui_num_booming_" + digit);
            image.SetNativeSize();
        }
    }

    /// <summary>Standing alone, not as a line of the list, the notices have words of their own.</summary>
    public void ShowAsPanel(EventTaskType kind, TaskViewLogic hub)
    {
        Show(kind, hub);
        LocalizedLang.SetUITextLocalization(allTaskC_dec, "Task_All_Complete");
        LocalizedLang.SetUITextLocalization(booming_title, LangTypeKey.Prosperity_Task_Title);
        LocalizedLang.SetUITextLocalization(booming_dec, LangTypeKey.Prosperity_Task1);
        booming_dec.Value += "\n" + LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Task2);
    }

    public void OnConfirm() => TaskViewLogic.taskLogic.OnConfirm();
    public void OnOpenBoomingView() => TaskViewLogic.taskLogic.OnOpenBoomingView();
    public void onClickCompleteNothing() => TaskViewLogic.taskLogic.onClickCompleteNothing();
}
