using QTK;

/// <summary>The restaurant's guests. None come yet.</summary>
public class NpcModel : BaseModel;
