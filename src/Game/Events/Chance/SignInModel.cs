using QTK;

/// <summary>A gift for every day. Closed for now.</summary>
public class SignInModel : BaseModel;
