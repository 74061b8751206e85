/*
 * Declares two calls of the dice shop whose bodies are empty, so neither changes state.
 */
using QTK;

/// <summary>Dice to buy.</summary>
[StandIn]
public class RichManGiftModel : BaseModel
{
    public void SyncServerGoldRoad() { }
    [StandIn] public void VerifyOrderCallback(ShopVO shopVo) { }
}
