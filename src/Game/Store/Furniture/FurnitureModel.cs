using QTK;

/// <summary>A set of looks, for sale during the exchange event and for a day after it.</summary>
public class FurnitureModel : BaseModel
{
    public const string furnitureModelKey = "Furniture_Data_Key";
    const long NoGift = -1;

    public readonly FurnitureModelDataVo furnitureDataVO = new();

    public override void InitModel() => Restore(furnitureModelKey, furnitureDataVO);
    public void SaveUserData() => SaveItem(furnitureModelKey, furnitureDataVO.ToJson());
    public void ResetData() => SetEnd(NoGift);

    /// <summary>Null when all are bought.</summary>
    public ShopVO GetFurnitureProduct() => Player.shopDataModel.GetUserTagShopVOList()
        .Find(static product => product.Kind == ProductType.FURNITURE && !ProductModel.Instance.isProductPurchasedByShopId(product.id));

    public long GetCountDownTime()
    {
        if (furnitureDataVO.furnitureGiftStartTime >= 0 && GetFurnitureProduct() is not null)
            return Math.Max(0, furnitureDataVO.furnitureGiftStartTime - TimeManager.Instance.GetTimeStamp(true));
        ResetData();
        return 0;
    }

    /// <summary>Not for a player who owns all of its looks.</summary>
    public bool JudgeFurnitureSysIsOpen()
    {
        if (GetFurnitureProduct()?.Costumes.Any(static look => Player.cosplayDataModel.isCosplayLock(look.id, look.itemValue)) is not true)
        {
            ResetData();
            return false;
        }
        if (Player.exchangeModel.CheckOpen())
            SetEnd(Player.exchangeModel.modelData.activityTime + TimeSpan.SecondsPerDay);
        return GetCountDownTime() >= 1;
    }

    /// <summary>The player is back from seeing the looks in the town.</summary>
    public void UpdateCoplayChooseViewExit()
    {
        if (JudgeFurnitureSysIsOpen())
            ViewManager.Instance.ShowView<FurnitureGiftViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
    }

    internal void SetEnd(long second)
    {
        if (furnitureDataVO.furnitureGiftStartTime == second)
            return;
        furnitureDataVO.furnitureGiftStartTime = second;
        SaveUserData();
    }
}
