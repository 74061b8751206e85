/// <summary>A text that is null stays as the view has it.</summary>
public sealed class BuyPropViewData
{
    public string tips, content;
    /// <summary>The price.</summary>
    public string btnStr;
    /// <summary>The dialog stays open: whoever takes the price closes it.</summary>
    public Action confirmCallback;
    public Action closeCallback;
}
