using QTK;

/// <summary>The slot that the picker dresses, and how. As it is, it serves a build and a won costume; other openers derive from it.</summary>
public class CosplayChoseViewData
{
    /// <summary>As <see cref="previewCosplayId"/>: the newest one. Added to a costume: one that was just won. Below it a costume is only looked at.</summary>
    public const int Newest = 10000;

    protected const int NoCostume = -1;
    /// <summary>What <see cref="OnClickOk"/> answers when it has dealt with the tap.</summary>
    protected const int Handled = 2;

    /// <summary>Its prosperity was paid with the build.</summary>
    const int FirstCostume = 1;
    const float ChallengeSeconds = 1.6f;

    public int slotId;
    /// <summary>The slot is new: the player must choose.</summary>
    public bool unlock;
    public bool isFocus;
    /// <summary>For the reports: 1 after a build, 2 after a long press, 3 from the bubble.</summary>
    public int openType;
    public int previewCosplayId = NoCostume;
    /// <summary>The costume to select in place of the one that the slot wears.</summary>
    public int selectCosplayIndex = NoCostume;
    public CosplayChoseViewLogic view;
    public Action enterCallBack;
    public Action<int> closeCallBack;
    public int closeParamsTag;
    public SwitchMapSource switchMapSource;
    public BaseViewLogic viewLogicFrom;

    /// <summary>The player has only looked at a costume: if it is in the other town, he goes back to his.</summary>
    public virtual bool ComesBack => false;
    protected static TownSlotManager Slots => TownSlotManager.Instance;

    /// <summary>The challenge's screen covers the town: it closes for the picker and opens again after it.</summary>
    public virtual void ChallengeSceneHandle()
    {
        if (CostumeShows.FindChallengeScreen() is not { } challenge)
            return;
        var earlier = closeCallBack;
        closeCallBack = _ =>
        {
            Player.challengeLevelModel.AutoOpenChallengeView();
            Tween.After(ChallengeSeconds, () => earlier?.Invoke(closeParamsTag));
        };
        challenge.CloseViewAin();
        if (viewLogicFrom.Exists())
            viewLogicFrom.CloseViewAin();
    }

    public virtual void OnEnter(GameObject viewObject) => view.CoverHud(CosplayChoseViewLogic.TopSub).WithoutPlus();
    public virtual void OnExit() => closeCallBack?.Invoke(closeParamsTag);

    /// <param name="dataList">The rows to list; they may be changed.</param>
    /// <returns>The costume to select; -1 for the one that the slot wears.</returns>
    public virtual int InitTableview(List<ITownCosplayItem> dataList) => NoCostume;

    public virtual void InitBtn() { }
    public virtual void CloseSelf() => view.CloseView(false);

    /// <returns>The costume to put back; -1 for the one that the slot wore.</returns>
    public virtual int OnClickClose() => NoCostume;

    /// <returns>-1 to go on and confirm.</returns>
    public virtual int OnClickOk() => -1;

    public virtual void DotEventFail(int cosplayId) { }
    public virtual void DotEventSuccess(int cosplayId) { }
    public virtual void UpdateConfirmBtn(ITownCosplayItem row) { }

    /// <summary>The reveal of what was chosen has begun. The picker usually slides away meanwhile.</summary>
    public virtual void DoOkLogic(Action close) => close();

    /// <summary>A costume has been bought here. One that was given has brought its prosperity already.</summary>
    public virtual void ChangeProsperityNums(ITownCosplayItem row)
    {
        if (row.id != FirstCostume)
            Slots.ChangeProsperityNums(row.slotID, row.id, true);
        CosplayChoseViewLogic.PlayProsperousRewardEffect(row.slotID, true, 1, false);
    }
}
