/// <summary>
/// Adds nothing of its own; PermissionPromptLogic reads the inherited isAutoPop on exit.
/// </summary>
public sealed class PrivacyTrackViewData : PushNoticeViewData;
