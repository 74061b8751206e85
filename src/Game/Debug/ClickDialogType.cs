/// <summary>
/// NEXT is 0, so an unset value reads as NEXT.
/// </summary>
public enum ClickDialogType { NEXT, SKIP }
