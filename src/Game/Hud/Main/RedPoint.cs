/*
 * Keeps one dot in step with one condition. An event whose payload equals that condition makes
 * JudgeRedPoint ask the player's data again, and the answer shows or hides the dot. The payload
 * only says what to look at, not the result.
 */
using QTK;
using static RedPointConditionType;

/// <summary>A red dot on a button while something waits behind it. Whoever may have changed that sends <see cref="UserEventType.RED_POINT"/>.</summary>
public sealed class RedPoint : EventTarget
{
    public Vector3 localPos;
    public RedPointConditionType condition;
    /// <summary>Looks at once, not only when told.</summary>
    public bool AwakeJudge;

    [NotCopied] public GameObject _RedPoint;

    protected override void OnCreate()
    {
        AddEventListener(UserEventType.RED_POINT, JudgeRedPoint);
        if (AwakeJudge)
            JudgeRedPoint(0, condition);
    }

    public void JudgeRedPoint(int tag, object tempData)
    {
        // Equals on an enum needs the same type, so null or a plain int fails too, and the dot
        // stays as it is.
        if (!condition.Equals(tempData))
            return;
        if (_IsRedPointOfCondition(condition))
            _ShowRedPoint();
        else
            _HideRedPoint();
    }

    /// <summary>
    /// A condition without an arm, such as Condition_PuzzlePassBtn, counts as nothing waiting.
    /// </summary>
    public static bool _IsRedPointOfCondition(RedPointConditionType condt) => condt switch
    {
        Condition_HasNewNpcSlot => Player.npcEmployModel.HasRedPoint_Activity_newNpc() || Player.npcEmployModel.NpcSlotRedPoint_All(),
        Condition_CosplayBtn or Condition_TopMenuBtn => HasCostumeReward(Player.cosplayDataModel),
        Condition_MonthCardBtn => Player.monthCardModel.JudgeMonthCardSysOpen() && Player.monthCardModel.JudgeHaveCanCliamReward(),
        Condition_Prosperity => ProsperityLevelManager.Instance.HasPrize,
        _ => false,
    };

    public void _ShowRedPoint()
    {
        // Made at the first need and then reused, so localPos counts only when a dot is created.
        if (!_RedPoint.Exists())
        {
            _RedPoint = Views.Create("RedDot", Transform);
            _RedPoint.Transform.LocalPosition = localPos;
        }
        _RedPoint.SetActive(true);
    }

    public void _HideRedPoint() => _RedPoint.SetSelfActive(false);

    /// <summary>
    /// Missing data or a negative area gives false; otherwise either check is enough.
    /// </summary>
    static bool HasCostumeReward(CosplayDataModel costumes) => costumes.cosplayRewardDataVO is { cAreaID: >= 0 and var area }
        && (costumes.CheckCosplayRewardComplete(area, 1, null) || costumes.CheckCosplayRewardComplete(area, 2, null));
}
