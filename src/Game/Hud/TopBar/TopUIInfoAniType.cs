/// <summary>
/// Two choices for a part of the top bar: show or hide.
/// </summary>
public enum TopUIInfoAniType { SHOW, HIDE }
