/// <summary>The picker on a costume won for the garden.</summary>
[StandIn]
public class CosplayChoose_GardenActivity : CosplayChoseViewData;
