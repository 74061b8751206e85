/// <summary>
/// The staff shop's data unchanged, under a type of its own.
/// </summary>
public sealed class NpcEmployNpcSlotShopViewData : NpcEmployNewShopViewData;
