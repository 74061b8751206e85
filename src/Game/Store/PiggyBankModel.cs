using QTK;

/// <summary>Coins that every level saves up, to be bought. Closed for now.</summary>
public class PiggyBankModel : BaseModel;
