/// <summary>A name and a number for a member of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumDescriptionAttribute(string descripton, int num) : Attribute
{
    public readonly string descripton = descripton;
    public readonly int num = num;
}
