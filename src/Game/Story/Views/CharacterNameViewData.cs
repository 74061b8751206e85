public sealed class CharacterNameViewData
{
    /// <summary>Called when the player is done.</summary>
    public Action CallBack;
    /// <summary>There is a name already, so the player may leave it at that.</summary>
    public bool IsChangeName;
    /// <summary>1 names the dog.</summary>
    public int ChangeNameType;
}
