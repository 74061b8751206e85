/// <summary>Which line of levels is played.</summary>
public enum GameCSVType { None, MainLine, Halloween, Challenge }
