/// <summary>The events that no skip jumps over.</summary>
public enum QZStoryCmdEnum { QZBuildActionEvent, QZEndStoryEvent, QZSetCharacterNameEvent, QZStoryCurtainEvent, QZPlayBuildActionEvent }
