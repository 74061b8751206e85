/*
 * Holds an area's two decoration boxes, each a needed number with three reward texts. GetItemList
 * joins the three with '|' so that RewardText.Items reads them as one list; an index other than 1
 * or 2 passes it an empty text.
 */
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

    /// <summary>What is in box 1 or 2.</summary>
    public List<ItemVO> GetItemList(int index)
        => RewardText.Items(index switch { 1 => $"{award1_1}|{award1_2}|{award1_3}", 2 => $"{award2_1}|{award2_2}|{award2_3}", _ => "" }, '|', ';');
}
