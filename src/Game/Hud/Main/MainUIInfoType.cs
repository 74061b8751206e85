/// <summary>Which of the main screen's buttons are in sight.</summary>
public enum MainUIInfoType { NONE, EMPTY, ALL }
