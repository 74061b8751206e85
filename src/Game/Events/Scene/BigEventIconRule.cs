public sealed class BigEventIconRule() : MainIconRule(MainUIButtonType.BigEventIconUIView_Fixed)
{
    public override bool IsOpen => Player.sceneEventModel.IsRunning;
}
