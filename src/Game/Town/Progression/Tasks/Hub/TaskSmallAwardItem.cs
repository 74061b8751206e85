/// <summary>One thing that the day's gift holds.</summary>
public sealed class TaskSmallAwardItem : Component
{
    public Image icon;
    public Text Text;
    public GameObject timeNode;
    public Text TimerText;

    public void InitView(TaskSmallAwardItemData data, TaskViewLogic parent)
    {
        RewardPicture.Show(new() { id = (int)data.PropId, num = data.PropNum }, parent, icon, Text, timeNode, TimerText);
        // Comes after Show, which is handed the same label, so the signed amount stays: 3 reads
        // "+3".
        Text.Value = $"+{data.PropNum}";
        // An id without an item record fails the pattern too and gets 0.7.
        icon.Transform.LocalScale = new(Player.itemDataModel.GetIItemVOById((int)data.PropId) is { type: 1 } ? 0.8f : 0.7f);
    }
}
