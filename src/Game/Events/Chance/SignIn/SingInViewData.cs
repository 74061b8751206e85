/// <summary>
/// Carries no data; SignInPop passes it to Show when it opens the calendar.
/// </summary>
public sealed class SingInViewData;
