/// <summary>The rooms that have guests or staff of their own. The hundreds are the map.</summary>
public enum RestaurantID
{
    OpenAirRestaurant = 101,
    Kitchen,
    Mainhall,
    Lobby,
    BasketballCourt,
    BeachA,
    BeachB,
    BeachC,
    Entertainment1 = 201,
    Entertainment2,
    Entertainment3,
    Entertainment4,
    Entertainment5,
    Entertainment6,
}
