/// <summary>The column names a row of another table, or several. 0 and less name none. The asset builder makes sure that they are there.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RowOfAttribute(string table) : Attribute
{
    public string Table => table;
}
