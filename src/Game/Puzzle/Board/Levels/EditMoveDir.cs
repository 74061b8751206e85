/// <summary>Steps of a moving letter, as the level editor shows them.</summary>
public enum EditMoveDir { Up, Down, Left, Right }
