/// <summary>Whether a day's gift has been claimed in this round.</summary>
public enum SignInState { NO, YES }
