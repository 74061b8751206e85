/// <summary>The plain town; bubbles over all that can be dressed; the costume picker is open; a bubble points at the next task.</summary>
public enum SlotManagerMode { SMM_NORMAL, SMM_COSPLAY, SMM_COSPLAY_CHOSE, SMM_TOTASK }
