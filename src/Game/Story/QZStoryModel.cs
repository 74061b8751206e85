using QTK;

/// <summary>How far the town's stories are told. None is told yet.</summary>
public class QZStoryModel : BaseModel;
