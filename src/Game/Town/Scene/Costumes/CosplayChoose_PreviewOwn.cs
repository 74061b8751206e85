/// <summary>The picker on a costume that the player owns.</summary>
[StandIn]
public class CosplayChoose_PreviewOwn : CosplayChoseViewData
{
    public bool isClickPreview;
}
