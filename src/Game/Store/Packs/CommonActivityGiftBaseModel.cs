using QTK;

/// <summary>One product on offer for a while. The server deals most packs; the gift strategy starts the others.</summary>
public abstract class CommonActivityGiftBaseModel : ActivityBaseDataModel
{
    /// <summary>Until it holds the server's packs wait, and their time does not run.</summary>
    const int PacksCondition = 60;

    /// <summary>The game starts its runs itself.</summary>
    public bool isLocalData;
    /// <summary>Such a pack sells the first product of this kind.</summary>
    public ProductType produceTypeValue;
    /// <summary>Of the present or last run.</summary>
    public ShopVO curComGiftProduct;

    public ActivityTypeID Type => (ActivityTypeID)activityTypeId.ToInt(0);
    /// <summary>Null unless the pack is open.</summary>
    public long? SecondsLeft => GetStatus(true) is var status && JudgeCommonGiftSysOpen(status) ? GetCountDown(status) : null;

    static CommonActivityGiftBaseModel[] ServerPacks
        => [Player.commonDiamondGiftModel, Player.commonGoldGiftModel, Player.commonMixtureGiftModel, Player.commonPropGiftModel];

    ShopVO OwnProduct => produceTypeValue > 0 ? Player.shopDataModel.GetShopListByProductType(produceTypeValue).FirstOrDefault() : null;

    /// <summary>Packs have a condition of their own, which is asked when one begins.</summary>
    protected override bool IsReached => true;

    public override void InitModel()
    {
        base.InitModel();
        EventManager.Instance.AddEventListener(EventManager.EVENT_UPDATE_SERVER_SHOP_PRO_LIST, UpdateCurComGiftPro);
        UpdateCurComGiftPro(0, null);
    }

    public void UpdateCurComGiftPro(int tag, object data)
    {
        Player.shopDataModel.ResetReload();
        if (!isLocalData)
            SetCurCommonActivityProduct(false);
        else if (activityDataVo.activitySoleId.IsNotNullAndEmpty())
            curComGiftProduct = OwnProduct ?? curComGiftProduct;
    }

    /// <param name="init">The run begins, and lasts as long as its product says.</param>
    public void SetCurCommonActivityProduct(bool init)
    {
        if (!int.TryParse(GetParametersProperty("id"), out int id))
            return;
        curComGiftProduct = Player.shopDataModel.GetShopVOById(id);
        if (init && curComGiftProduct is not null)
            StartClock();
    }

    /// <summary>Null once it is bought.</summary>
    public ShopVO GetCurCommonActivityProduct()
        => curComGiftProduct is { } product && !ProductModel.Instance.isProductPurchasedByShopId(product.id) ? product : null;

    public bool JudgeCommonGiftSysOpen(ActivityStatus status)
        => (status == ActivityStatus.DEFAULE_PARAM ? GetStatus(true) : status) is ActivityStatus.PLAYING or ActivityStatus.SHOW
            && GetCurCommonActivityProduct() is not null;

    /// <summary>Only one of the server's packs is open at a time. Another is taken when the list comes again.</summary>
    public override void UpdateActivityData(ActivityVO modelData, bool isInit)
    {
        if (isLocalData || !isInit || !ConditionCtrl.GetConditionById(PacksCondition)
            || ServerPacks.Any(other => other != this && other.JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM)))
            return;
        BeginRun(modelData.id, modelData.type, modelData.parameters);
        SetCurCommonActivityProduct(true);
    }

    public override bool CheckIsOverdue(ActivityVO dataVO, List<ActivityVO> listVO)
    {
        if (isLocalData)
            return false;
        if (dataVO.id != activityDataVo.activitySoleId)
            return dataVO.endTime < Now;
        return activityDataVo.endTime < Now && listVO?.Exists(other => other.id != dataVO.id && other.beginTime <= Now && Now <= other.endTime) is true;
    }

    /// <summary>A later run may sell the product again.</summary>
    public override void ClearOldActivityData()
    {
        if (curComGiftProduct is not null)
            ProductModel.Instance.removePurchasedShopId(curComGiftProduct.id);
    }

    public virtual bool CheckCanInitStrategyGiftLocalData() => activityDataVo.activitySoleId.IsNullOrEmpty() && OwnProduct is not null;

    public virtual bool InitStrategyGiftLocalData()
    {
        if (!CheckCanInitStrategyGiftLocalData())
            return false;
        curComGiftProduct = OwnProduct;
        BeginRun($"-{curComGiftProduct.id}", 1, new() { ["pType"] = (int)produceTypeValue });
        StartClock();
        SaveUserPBData();
        return true;
    }

    protected void BeServerPack(ActivityTypeID type) => activityTypeId = $"{(int)type}";

    protected void BeStrategyPack(ActivityTypeID type, ProductType sold)
        => (activityTypeId, isLocalData, produceTypeValue, m_NeedDownloadFinish) = ($"{(int)type}", true, sold, false);

    void BeginRun(string id, int type, Newtonsoft.Json.Linq.JObject parameters) => activityDataVo = new()
    {
        activitySoleId = id, beginTime = Now, endTime = Now, countdown = 1, showCountDown = 1, activityType = type, parameters = parameters,
    };

    void StartClock()
    {
        activityDataVo.endTime = activityDataVo.beginTime + curComGiftProduct.timer;
        // An order that arrived after the last run's end would count as this run's.
        ClearOldActivityData();
    }
}
