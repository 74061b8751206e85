/*
 * Shows the look in the box, as a preview or as just won, and reports its opening and closing.
 * OnEnter fills the view from its data, and the first click on close or preview ends it. Preview
 * opens the picker in either case, closing only for a won box. The picker gets
 * ExchangePreviewCloseMainActivity, the event on which the market's own view leaves for town.
 */
using QTK;
using static CustomEvent.EventTypeVal;

/// <summary>The look in the market's box: what it will be, or that it is won.</summary>
[PrefabPath("ExchangeNewBoxPreviewView")]
public sealed class ExchangeNewBoxPreviewViewLogic : CountedDialogLogic
{
    public Image IconImg;
    public Text NameLab, InfoLab;
    public AniButton ClamBtn;

    ExchangeNewBoxPreviewViewData mData;
    bool isAnswered;

    int Mode => mData.isPreview ? 1 : 2;

    public override void OnEnter()
    {
        mData = DataOrNew<ExchangeNewBoxPreviewViewData>();
        InfoLab.SetSelfActive(mData.isPreview);
        ClamBtn.SetSelfActive(!mData.isPreview);
        // Without a row, the picture and name stay as the prefab has them.
        if (mData.rewardData is { } box)
        {
            CollectionScreens.ShowCostume(this, IconImg, box.itemId, box.num);
            NameLab.Value = CollectionScreens.CostumeName(box.itemId, box.num);
        }
        AnalyticInit.Send("g_exchange_swan_open", new { g_open_type = Mode });
    }

    public override void OnExit()
    {
        base.OnExit();
        AnalyticInit.Send("g_exchange_swan_close", new { g_close_type = Mode });
    }

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    public void OnClickClose()
    {
        // A second click would otherwise open the picker again.
        if (isAnswered)
            return;
        isAnswered = true;
        if (!mData.isPreview)
        {
            var source = ExchangeCosplayViewLogic.PickerOn(mData.rewardData, this, true);
            // Only this path adds Newest to the costume id; OnClickPreview passes the id
            // unchanged.
            source.previewCosplayId += CosplayChoseViewData.Newest;
            CollectionScreens.OpenPicker(ExchangePreviewCloseMainActivity, source);
        }
        CloseViewAin();
    }

    public void OnClickPreview()
    {
        if (isAnswered)
            return;
        isAnswered = true;
        CollectionScreens.OpenPicker(ExchangePreviewCloseMainActivity, ExchangeCosplayViewLogic.PickerOn(mData.rewardData, this, true));
        CloseView(false);
    }
}
