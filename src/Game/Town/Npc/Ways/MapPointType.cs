/// <summary>What a point of the ways is for.</summary>
public enum MapPointType
{
    BornPoint = 1,
    DoorEnterPoint,
    DoorExitPoint,
    ServiceDeskPoint,
    SeatPoint,
    /// <summary>Beside a seat: orders are taken and dishes served from here.</summary>
    SendMealsPoint = 7,
    WaiterWalkPoint,
    BartenderWalkPoint,
    KitchenwarePoint,
    /// <summary>The chef's side of the pass.</summary>
    MealAreaPoint,
    /// <summary>Guests stroll from one of these to the next.</summary>
    WalkPoint,
    /// <summary>The waiters' side of the pass.</summary>
    TakeFoodPoint,
    FoodPoint,
    OrderPoint,
    HelloPoint,
    PurifierWalkPoint,
    EventPoint,
    PhonePoint,
    SweepPoint,
    DartenderPoint,
    YawnPoint,
    ResearchPoint,
    CookdishesPoint,
}
