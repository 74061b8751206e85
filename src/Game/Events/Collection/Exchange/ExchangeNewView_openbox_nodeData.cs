public sealed class ExchangeNewView_openbox_nodeData
{
    /// <summary>Where the box jumps from.</summary>
    public Transform starItem;
    /// <summary>Called as its lid comes off.</summary>
    public Action openCallBack;
}
