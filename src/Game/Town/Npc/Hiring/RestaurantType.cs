/// <summary>A town, as the staff's table names it.</summary>
public enum RestaurantType { Restaurant_soon = -1, Restaurant_1 = 1, Restaurant_2 = 2 }
