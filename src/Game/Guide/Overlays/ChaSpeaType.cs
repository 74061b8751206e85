/// <summary>A sentence alone, with a button, or with "Tap to go on".</summary>
public enum ChaSpeaType { TEXT, TEXTANDBTN, TEXTANDTOPBTN }
