/*
 * Draws one group of the shop as a head with samples and progress and, once unfolded, the looks
 * below it. OnEnter fills the head from its MoneyForSkinItemData; without a group it shows just
 * the node that promises more. A click on the head unfolds nothing by itself: it dispatches the
 * window's index, and MoneyForSkinViewLogic folds all windows and then calls Unfold on the chosen
 * one. Height follows from mIsDisplay, so the view has to lay out again after that changes.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>A group's window in the shop of looks, and the looks that drop from it.</summary>
[PrefabPath("MoneyForSkinItem")]
public sealed class MoneyForSkinItemLogic : BaseViewLogic
{
    public const int UnfoldReport = 1, FoldReport = 2, PreviewReport = 3, PreviewEndReport = 4, BuyReport = 5, PurchaseReport = 6;
    const float ColumnWidth = 256, RowHeight = 214;
    /// <summary>Further looks are out of sight, and simply there.</summary>
    const int mFirstCreatCount = 6;

    public AniButton ContentNode1;
    public RectTransform ContentNodeMore;
    public GameObject ContentSecondNode, MoveLight, ImgDisable, ImgHide, BtnPreview, ImgLock;
    public Image ImgBgIcon;
    public List<Image> Sample = [];
    public Slider ImgProgress;
    public Text LabProgress, LabTitle, LabDesc, LabInfo;

    [NotCopied] public bool mIsDisplay;
    [NotCopied] public List<MoneyForSkinSecondItemLogic> mSecondItemLogicList = [];

    MoneyForSkinItemData data;

    /// <summary>
    /// Looks stand two to a row, and an odd one still takes a whole row: five looks give (5 + 1) /
    /// 2 = 3 rows, so 642 is added to the head.
    /// </summary>
    public float Height => Group is null ? ContentNodeMore.Height : HeadHeight + (mIsDisplay ? RowHeight * ((Group.rewardList.Count + 1) / 2) : 0);

    float HeadHeight => GameObject.RectTransform.Height;
    MoneyForSkinCellData Group => data.dataVO;

    /// <param name="value1">The group; for a purchase, the currency.</param>
    /// <param name="value2">"slot|look" or the group; for a purchase, "0" when it was made.</param>
    /// <param name="data">For a purchase that was made: the group, and how many of its looks are owned now.</param>
    public static void EventDotMoneyForSkinItem(int dotType, int value1, string value2, string[] data)
    {
        var report = dotType switch
        {
            UnfoldReport => new JObject { ["newExchange_decorate_open_id"] = value1 },
            FoldReport => new JObject { ["newExchange_decorate_close_id"] = value1 },
            PreviewReport => new JObject { ["newExchange_preview_open"] = value1, ["newExchange_preview_open_type"] = value2 },
            PreviewEndReport => new JObject { ["newExchange_preview_close"] = value1, ["newExchange_preview_close_type"] = value2 },
            BuyReport => new JObject { ["newExchange_buy"] = value2 },
            _ => new JObject { ["newExchange_buy_type"] = value1, ["newExchange_buy_state"] = value2.ToInt() },
        };
        // Null, or an array that has not exactly two entries, leaves the success fields out of the
        // report.
        if (data is [var group, var owned])
            (report["newExchange_buy_succes"], report["newExchange_buy_id"], report["newExchange_buy_count"]) = (1, group.ToInt(), owned.ToInt());
        AnalyticInit.Send(MoneyForSkinViewLogic.ReportName, report);
    }

    public override void OnEnter()
    {
        data = DataOrNew<MoneyForSkinItemData>();
        ContentNode1.SetSelfActive(Group is not null);
        ContentNodeMore.SetSelfActive(Group is null);
        if (Group is null)
            return;
        bool isOpen = ContentNode1.Interactable = Group.IsUnlocked;
        var gray = isOpen ? null : Load<Material>("UI_UIGray");
        (ImgBgIcon.Sprite, ImgBgIcon.Material) = (Load<Sprite>($"ui_money_for_skin_itembg{Group.dataVO.id}"), gray);
        // The list comes sorted by state; rewardIdx restores the configured order, so a sample
        // keeps its place when a look is bought.
        var looks = Group.rewardList.OrderBy(look => look.rewardIdx).ToList();
        for (int i = 0; i < Sample.Count; i++)
        {
            Sample[i].SetSelfActive(i < looks.Count);
            Sample[i].Material = gray;
            if (i < looks.Count)
                CollectionScreens.ShowCostume(this, Sample[i], looks[i].slotId, looks[i].skinId);
        }
        MoveLight.SetActive(isOpen);
        this.After(3, () => MoveLight.SetActive(false));
        BtnPreview.SetActive(isOpen);
        ImgLock.SetActive(!isOpen);
        ImgProgress.SetSelfActive(isOpen && !Group.IsComplete);
        // MathF.Max makes this a float division and keeps an empty group from dividing by zero: 2
        // of 5 gives 0.4.
        ImgProgress.Value = Group.unLockCount / MathF.Max(1, looks.Count);
        LabProgress.Value = $"{Group.unLockCount}/{looks.Count}";
        LabDesc.SetSelfActive(isOpen && Group.IsComplete);
        LabInfo.Value = LocalizedLang.GetUIValueByKey("Unlocking_conditions", [$"{Group.Day + 1}"]);
        LabTitle.Value = LocalizedLang.GetUIValueByKey($"Decorationtitle_{Group.dataVO.id}");
        if (data.isGuide)
            ContentNode1.GameObject.Name = "GuideMoneyForSkinItem";
        Fold();
    }

    public void OnClickHead()
    {
        EventDotMoneyForSkinItem(mIsDisplay ? FoldReport : UnfoldReport, Group.dataVO.id, "", null);
        // An open window asks for everything to fold, a folded one sends its own place in the
        // view's list.
        DispatchEvent(UserEventType.MONEY_FOR_SKIN_DISABLE_HIDE, mIsDisplay ? MoneyForSkinViewLogic.FoldAll : data.idx);
    }

    public void OnClickPreview()
    {
        // ToDictionary throws on a repeated slot, so one look per slot is kept. Buyable looks lead
        // the list, so of a buyable and an owned look for the same slot the buyable one is worn.
        var looks = Group.rewardList.Where(look => look.rewardType == MoneyForSkinSmallCellData.Skin).DistinctBy(look => look.slotId)
            .ToDictionary(look => look.slotId, look => look.skinId);
        if (looks.Count == 0 || data.isGuide && GuideManager.Instance.IsPlayGuide())
            return;
        int id = Group.dataVO.id;
        EventDotMoneyForSkinItem(PreviewReport, id, $"{id}", null);
        // The shop closes before the town shows the preview. The callback brings it back as
        // Reopened, which sends no opening report and shows no guide.
        DispatchEvent(CustomEvent.EventTypeVal.MoneyForSkinPreviewCloseMainUI, 0);
        TownSlotManager.Instance.PreviewCosplayByList(looks, true, () =>
        {
            EventDotMoneyForSkinItem(PreviewEndReport, id, $"{id}", null);
            MoneyForSkinViewLogic.Show(MoneyForSkinViewData.Reopened);
        }, "Thanksgiving_tips", true);
    }

    public void Fold()
    {
        // The last window has no group, and ShowUnfolded would read it.
        if (Group is null)
            return;
        ShowUnfolded(false);
        ContentNode1.Transform.Parent.LocalScale = Vector3.One;
    }

    /// <summary>Its looks drop in row by row.</summary>
    public void Unfold(Action done)
    {
        // Cells are made at the first unfolding and kept; later the list is already full and the
        // loop adds nothing.
        for (int i = mSecondItemLogicList.Count; i < Group.rewardList.Count; i++)
        {
            // Just the first cell may sell. The model sorts buyable looks to the front, so it
            // holds one if the group has any.
            var look = new MoneyForSkinSecondItemData
            {
                cellData = Group.rewardList[i], configId = Group.dataVO.id, unlockCount = Group.unLockCount, mayBuy = i == 0, isGuide = data.isGuide && i == 0,
            };
            var cell = ViewManager.Instance.ShowItem<MoneyForSkinSecondItemLogic>(look, ContentSecondNode, this);
            // The centre of the cell: i = 3 gives x = 0.5 * 256 = 128 and y = -214 * 1.5 = -321.
            cell.Transform.LocalPosition = new((i % 2 - 0.5f) * ColumnWidth, -RowHeight * (i / 2 + 0.5f), 0);
            mSecondItemLogicList.Add(cell.GetComponent<MoneyForSkinSecondItemLogic>());
        }
        ShowUnfolded(true);
        ContentNode1.Transform.Parent.ScaleTo(1.04f, 0.3);
        for (int i = 0; i < Math.Min(mFirstCreatCount, mSecondItemLogicList.Count); i++)
            mSecondItemLogicList[i].DropIn(0.1f * (i / 2 + 1));
        // Replaces the provisional room with the true height, which counts the rows since
        // mIsDisplay was set.
        this.After(0.3, () => data.mainViewLogic.LayOut(0));
        // The third row waits 0.3 and moves for 0.3 + 0.2, so it comes to rest at 0.8, just when
        // done is called.
        this.After(0.8, done);
    }

    /// <summary>Fades while a group above it unfolds, and comes back in its new place.</summary>
    public void MakeWay() => this.PlayClip(GetComponent<Animation>(), "make-way");

    void ShowUnfolded(bool isShown)
    {
        mIsDisplay = isShown;
        ContentSecondNode.SetActive(isShown);
        ImgHide.SetActive(isShown);
        ImgDisable.SetActive(!isShown && Group.IsUnlocked);
    }
}
