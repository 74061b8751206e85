/// <summary>What a waiter and a guest may say over an order: text ids separated by '|'.</summary>
public sealed class IOrderDialog
{
    public int id;
    public string waiterDialog = "";
    public string customerDialong = "";

    List<int> waiter;
    List<int> customer;

    public List<int> waiterList => waiter ??= IdList.Read(waiterDialog, '|');
    public List<int> customerList => customer ??= IdList.Read(customerDialong, '|');
}
