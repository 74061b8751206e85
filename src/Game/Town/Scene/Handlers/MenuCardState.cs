/// <summary>The menu board appears; rolls in the latest dish; shows the one that it had; rolls in the next after a tap.</summary>
public enum MenuCardState { Create, Update, Normal, ClickUpdate }
