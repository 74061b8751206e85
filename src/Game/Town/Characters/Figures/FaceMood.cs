/// <summary>What a face shows.</summary>
public enum FaceMood { Calm, Smile, Joy, Surprised, Sad, Determined, Thinking, Content }
