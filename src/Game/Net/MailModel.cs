using QTK;

/// <summary>The player's letters. There is no post yet.</summary>
public class MailModel : BaseModel;
