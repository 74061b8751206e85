/// <summary>The days before Christmas.</summary>
[StandIn]
public class ChristmasPreheatModel : ActivityBaseDataModel;
