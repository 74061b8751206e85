using QTK;

/// <summary>Small events in the town. There is no town yet.</summary>
public class SceneEventModel : BaseModel;
