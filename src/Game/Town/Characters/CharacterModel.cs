using QTK;

/// <summary>Who walks about the town. Nobody does yet.</summary>
public class CharacterModel : BaseModel;
