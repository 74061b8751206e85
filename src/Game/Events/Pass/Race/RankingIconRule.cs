/// <summary>
/// Shows the level race's icon while the model's HasIcon holds, and hands it the model.
/// </summary>
public sealed class RankingIconRule() : MainIconRule(MainUIButtonType.RankingIconUIView_Left)
{
    public override bool IsOpen => Player.rankingModel.HasIcon;
    public override void Shown(GameObject icon) => icon.GetComponent<RankingIconUIViewLogic>().SetData(Player.rankingModel);
}
