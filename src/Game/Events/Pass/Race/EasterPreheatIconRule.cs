/// <summary>
/// Shows the race's icon while the model's HasIcon holds, and gives the model to the
/// RankingIconUIViewLogic that the icon object must carry.
/// </summary>
public sealed class EasterPreheatIconRule() : MainIconRule(MainUIButtonType.EasterPreheatIconUIView_Left)
{
    public override bool IsOpen => Player.easterPreheatModel.HasIcon;
    public override void Shown(GameObject icon) => icon.GetComponent<RankingIconUIViewLogic>().SetData(Player.easterPreheatModel);
}
