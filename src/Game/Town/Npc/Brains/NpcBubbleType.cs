/// <summary>
/// Tells SetResidentBubble which picture to choose; Bubble_None clears it.
/// </summary>
public enum NpcBubbleType { Bubble_None, Bubble_Eat, Bubble_Answer, Bubble_Dialog }
