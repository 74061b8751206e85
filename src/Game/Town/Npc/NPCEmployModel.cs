using QTK;

/// <summary>The restaurant's staff. Nobody is hired yet.</summary>
public class NPCEmployModel : BaseModel;
