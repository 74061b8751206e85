/// <summary>The column lists items with their counts: "1001;50|2002;1" has '|' between them and ';' before a count.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ItemsAttribute(char between, char beforeCount) : Attribute
{
    public char Between => between;
    public char BeforeCount => beforeCount;
}
