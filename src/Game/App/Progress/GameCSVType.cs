/// <summary>A line of levels, with a record of its own.</summary>
public enum GameCSVType { None, MainLine, Halloween, Challenge }
