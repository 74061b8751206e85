namespace QTK;

/// <summary>What decorating an area pays, in two boxes.</summary>
public sealed class CosplayRewardVO
{
    public int areaID;
    public UserTag UserTag;
    public int needNumber1;
    [Items('|', ';')] public string award1_1 = "";
    [Items('|', ';')] public string award1_2 = "";
    [Items('|', ';')] public string award1_3 = "";
    public int needNumber2;
    [Items('|', ';')] public string award2_1 = "";
    [Items('|', ';')] public string award2_2 = "";
    [Items('|', ';')] public string award2_3 = "";
}
