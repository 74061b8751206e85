/// <summary>
/// Carries nothing; the SayDialogData lines that follow bring speakers and text.
/// </summary>
public sealed class SayDialogBeginData;
