/// <summary>The challenge's screens, as they are reported.</summary>
public enum ChallengeScreen { Map = 1, Help, Tickets, Preview, Unlock, Lock, Entry }
