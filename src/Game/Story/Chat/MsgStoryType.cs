/// <summary>What a bubble of the chat shows; WAIT is the dots while the other one types.</summary>
public enum MsgStoryType { DEFAULT, IMAGE, TEXT, WAIT }
