using QTK;

/// <summary>Stories told by phone messages. None is told yet.</summary>
public class MsgStoryModel : BaseModel;
