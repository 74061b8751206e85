using QTK;

/// <summary>The days before Christmas: the decorations and the pack can be looked at, but not yet had.</summary>
public class ChristmasPreheatModel : ChristmasBaseModel
{
    public const string saveDataKey = "KEY_CHRISTMAS_PREHEAT_DATA";

    public override void InitData() => activityTypeId = $"{(int)ActivityTypeID.CHRISTMAS_PREHEAT}";

    /// <summary>The dressing stays when Christmas has taken it over.</summary>
    public override void ClearOldActivityData()
    {
        mIsOpenNotice = false;
        if (!Player.christmasModel.mIsOpenNotice)
            base.ClearOldActivityData();
    }

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(saveDataKey, "{}");
    }

    public override ShopVO GetChristmasGiftProduct(int idx) => UnboughtProduct(GetParametersProperty("ShopID").ToInt(0));

    public override void EventDotChristmasMethon(int dotType, int uiType, int dotValue1 = 0, int dotValue2 = 0)
    {
        if (dotType == 1)
            Report(new { Christmaspreheat_open = uiType });
        else
            base.EventDotChristmasMethon(dotType, uiType);
    }
}
