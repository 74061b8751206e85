/// <summary>Whose thing has been tapped.</summary>
public enum SimplePolygonTouchMonoType { None, DiningCar, Christmas, Bird, Dolphin }
