/// <summary>A cell that shows its number.</summary>
public class ListCell : Component, IListItem<int, string>
{
    public int data { get; set; }
    public string parentLogic { get; set; }
    public int Inits;

    public void Init() => Inits++;
}
