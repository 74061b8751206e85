/// <summary>
/// Scripts store these as the numbers 0 and 1, so their order must stay.
/// </summary>
public enum CameraFollowType { FOLLOW_TO_OBJECT, FOLLOW_ALWAYS }
