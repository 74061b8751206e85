/// <summary>Where the ids of a feature's own mails begin.</summary>
public enum MailType { Activity_Battle = 20000 }
