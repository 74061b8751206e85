/// <summary>Why an event's screen pops up.</summary>
public enum ActivityPopType { None, Begin, Normal, End }
