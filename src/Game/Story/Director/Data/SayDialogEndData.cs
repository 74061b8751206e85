/// <summary>
/// Carries nothing; whether to wait depends on the dialog's progress.
/// </summary>
public sealed class SayDialogEndData;
