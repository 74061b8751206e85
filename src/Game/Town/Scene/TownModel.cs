using QTK;

/// <summary>The town's maps and what stands on them. There is no town yet.</summary>
public class TownModel : BaseModel;
