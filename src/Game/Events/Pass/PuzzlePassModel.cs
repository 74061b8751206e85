using QTK;

/// <summary>Rewards for levels won in a season. Closed for now.</summary>
public class PuzzlePassModel : BaseModel;
