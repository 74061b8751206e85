/// <summary>What kind of thing stands in a slot.</summary>
public enum ITownSlotType
{
    /// <summary>
    /// Numbers run on from None = 0 in the order written, so Chair is 1 and Table 2. A name put in
    /// between shifts those after it, up to the explicit 100.
    /// </summary>
    None, Chair, Table, Wall, Refrigerator, KnifeAndFork, MicrowaveOven, Floor, FlowerBed, Awning, Door, Painting, SlotMenu, Carpet, Kennel, Indicator,
    Flowerpot, Vase, Electric, Cabinet, Shelf, Weeds, Carton, WalkDoor, Kitchen_sundries, Kitchen_cook, kitchen_console, Kitchen_fan, Kitchen_gas,
    Kitchen_oven, Kitchen_robam, Kitchen_sink, Kitchen_trash, Kitchen_window, Kitchen_gutter, Open_hall_door, Scene_sculpture_or_scence, Hall_Jukebox,
    SpecialHandle_UnLockArea = 100,
    SpecialHandle_CreateSpecialSlot = 200,
}
