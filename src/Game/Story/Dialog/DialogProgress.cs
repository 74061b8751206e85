/// <summary>A line is typed, the box fades, a whole line waits for a tap, or no conversation is open.</summary>
public enum DialogProgress { WRITING, ACTING, WAIT, FINISHED }
