/// <summary>How the fingers are held.</summary>
public enum HandShape { Rest, Open, Fist, Point }
