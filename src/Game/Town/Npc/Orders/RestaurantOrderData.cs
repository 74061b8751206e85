/// <summary>An order. The guest watches it while the staff move it on; one queue or one member of the staff has it at a time.</summary>
public sealed class RestaurantOrderData
{
    /// <summary>The recipe.</summary>
    public int TransactionId;
    public int RestaurantId;
    public OrderStateType StateType;
    /// <summary>The guest.</summary>
    public NpcAiBase FromCharacter;
    /// <summary>Who of the staff took it last.</summary>
    public NpcAiBase ToCharacter;
}
