using QTK;

/// <summary>The player's letters. There is no post yet.</summary>
public class MailModel : BaseModel
{
    /// <summary>Where presents from letters fly to, in the world.</summary>
    public Vector3 Animation_TargetPosition;

    /// <summary>Whether there are letters that the player may open.</summary>
    public bool HasMail() => false;
}
