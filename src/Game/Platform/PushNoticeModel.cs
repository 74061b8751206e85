using QTK;

/// <summary>When to ask for leave to send notices. Never, for now.</summary>
public class PushNoticeModel : BaseModel;
