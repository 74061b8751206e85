/// <summary>The advertisement that a player came from.</summary>
public class AFConversionVO : QTK.BaseVO
{
    public string media_source = "";
    public string campaign = "";
    public string campaign_id = "";
}
