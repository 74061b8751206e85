/// <summary>What brings the player to the town's prosperity.</summary>
public enum OpenStatus { Closed, Opening, Opened, Upgrade }
