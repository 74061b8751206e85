public sealed class EasterPreheatIconRule() : MainIconRule(MainUIButtonType.EasterPreheatIconUIView_Left)
{
    public override bool IsOpen => Player.easterPreheatModel.judgeRankingIsOpen();
    public override void Shown(GameObject icon) => icon.GetComponent<RankingIconUIViewLogic>().SetData(Player.easterPreheatModel);
}
