using QTK;

[OptionCategory("当前关卡", "This level")]
public sealed class WheelOptions : DeveloperOptions
{
    [Option("关卡&转盘", "The level's lucky wheel")] public string stageName => SerializeHelper.ToJson(Player.wheelModel.wheelSaveData);

    [Option("当前转盘奖励位置", "Where it stops; -1 by chance")]
    public int DebugGameWheelIndex { get => WheelModel.DebugWheelIndex; set => WheelModel.DebugWheelIndex = value; }
}
