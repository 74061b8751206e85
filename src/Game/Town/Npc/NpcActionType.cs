/// <summary>The actions that the states ask for. Points of the ways and town events name more; each NPC has a row for those it can play.</summary>
public enum NpcActionType
{
    StandUp = 1,
    Walk,
    /// <summary>Walking with a dish.</summary>
    Serving,
    SitEat,
    SitDown,
    SitIdle,
    TakeFood,
    PutFood,
    CookFood,
    OrderDishes = 28,
    Birth,
    /// <summary>Standing with a dish.</summary>
    ServingIdle,
    Food_Take = 51,
    Food_Put,
    Food_Walk,
}
