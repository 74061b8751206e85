public sealed class RankingIconRule() : MainIconRule(MainUIButtonType.RankingIconUIView_Left)
{
    public override bool IsOpen => Player.rankingModel.judgeRankingIsOpen();
    public override void Shown(GameObject icon) => icon.GetComponent<RankingIconUIViewLogic>().SetData(Player.rankingModel);
}
