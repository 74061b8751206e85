/// <summary>An item that is shown as a reward.</summary>
public partial class RewardVO : ItemVO;
