using QTK;

/// <summary>How well the restaurant is doing. Closed for now.</summary>
public class ProsperityLevelModel : BaseModel;
