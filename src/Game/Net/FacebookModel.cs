using QTK;

/// <summary>The player's account elsewhere. There is none.</summary>
public class FacebookModel : BaseModel
{
    public bool isFBLogin() => false;
}
