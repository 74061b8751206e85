/*
 * Keeps the picture on the menu board in step with the player's dishes. TownSlotSpecialHandle
 * calls the Execute methods, and taps arrive through the listener that the constructor adds. Apart
 * from ExecuteBuilt, which only builds the slot, these paths end in SlotMenuCardUpdate, which
 * hands the state to the SlotMenuCard on the slot's present look.
 */
using QTK;

/// <summary>The menu board, which shows one of the player's dishes at a time.</summary>
public sealed class SpecialHandleMenuCard : SpecialHandleBase
{
    public SpecialHandleMenuCard(int slotId) : base(slotId) => EventManager.Instance.AddEventListener(UserEventType.CLICK_SLOT_EVENT, ClickSlot);

    public override void ExecuteCreate() => CreateNewMenuCard();
    public override void ExecuteBuilt() => townSlotManager.BuildSlotLogic(slotId, 0);
    public override void ExecuteUpdate(MenuCardState state) => SlotMenuCardUpdate(state);
    public override void ExecuteDelete(MenuCardState state) => SlotMenuCardUpdateCheck(state);

    /// <summary>A player who has a dish has a board, whether or not a story has built it.</summary>
    public void CreateNewMenuCard()
    {
        if (townModel.GetSlotVOById(slotId) is not { } slot || townSlotManager.GetSlotMonoDataBySlotID(slotId) is null)
            return;
        // A slot with commands is only redrawn; an empty one is built here if the latest dish has
        // an id other than 0.
        if (slot.cmdData.Count > 0)
            SlotMenuCardUpdate(MenuCardState.Normal);
        else if (Player.cookBookModel.cookbookDataVo?.LatestCookBook is { CookBookId: not 0 })
        {
            // The order matters: the update does nothing until the slot has a look with the mask
            // in it.
            townSlotManager.BuildSlotLogic(slotId, 0);
            townSlotManager.PlaySlotCacheLastCmd(slotId);
            SlotMenuCardUpdate(MenuCardState.Create);
        }
    }

    public void SlotMenuCardUpdate(MenuCardState cardState)
    {
        // The wreck and the scaffold have no place for a picture.
        if (townSlotManager.GetLook(slotId) is not { } look || look.FindChildRecursion(SlotMenuCard.MaskName) is null)
            return;
        var card = look.GameObject.GetOrAdd<SlotMenuCard>();
        switch (cardState)
        {
            case MenuCardState.Create: card.CreateMenuCard(); break;
            case MenuCardState.Update: card.UpdateMenuCard(); break;
            case MenuCardState.Normal: card.NormalMenuCard(); break;
            // ClickUpdate lands here, as does any state not named above.
            default: card.ClickUpdateMenucCard(); break;
        }
    }

    /// <summary>
    /// Removes nothing: it passes the state on if the row bears the board's name.
    /// </summary>
    public void SlotMenuCardUpdateCheck(MenuCardState cardState)
    {
        if (townSlotItem is null)
            Log.E("townSlotItem...null");
        else if (townSlotItem.name == SlotMenuCard.menuCardSlotName)
            SlotMenuCardUpdate(cardState);
    }

    public void ClickSlot(int val, object data)
    {
        // Taps on other slots are dropped by id, and with one dish there is no other to turn to.
        if (data is int tapped && tapped == slotId && CookBookManager.Instance.displayList.Count > 1)
            SlotMenuCardUpdate(MenuCardState.ClickUpdate);
    }
}
