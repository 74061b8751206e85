/// <summary>Data to hand to a view that is being tried out.</summary>
public sealed class P_ShowTestView
{
    public int a = 1;
    public string hello = "hello";
}
