/*
 * Fills one row of the ranking from a player record. The table calls updateView, which unwraps the
 * record and passes it to UpdateView; the window calls UpdateView directly for the player's own
 * row. The record stays in playerVO, where the window reads the rank to decide whether that row
 * must be shown.
 */
using QTK;

/// <summary>A restaurant's row.</summary>
[PrefabPath("OperatorRankingItem")]
public sealed class OperatorRankingItemLogic : BaseTableItem
{
    public GameObject SelfBgNode, RobotBgNode;
    /// <summary>The three medals.</summary>
    public List<GameObject> RankingNumNodeList = [];
    public Image nameIcon;
    public Text nameText, RankingNumText, ProsperityLevelText, CosplayNumText;
    public Animation ItemShowAni;

    [NotCopied] public OperatorRankingPlayerVO playerVO;

    public override void updateView(int idx, TableCellData data) => UpdateView(((OperatorRankingTableData)data).playerVO);

    public void UpdateView(OperatorRankingPlayerVO player)
    {
        int rank = (playerVO = player).rankNum;
        SelfBgNode.SetActive(player.isLocal);
        RobotBgNode.SetActive(!player.isLocal);
        // Switches every medal, so that a row filled again with another player drops the old one.
        for (int i = 0; i < RankingNumNodeList.Count; i++)
            RankingNumNodeList[i].SetActive(rank == i + 1);
        // With three medals, rank 3 leaves the number blank, rank 4 shows 4 and rank 51 shows 50+.
        RankingNumText.Value = rank <= RankingNumNodeList.Count ? "" : rank > OperatorRankingModel.totalRobotNum ? "50+" : $"{rank}";
        Rivals.Show(player, this, nameIcon, nameText);
        ProsperityLevelText.Value = $"{LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Level)} {player.ShownLevel()}";
        CosplayNumText.Value = $"{player.skinNum}";
        RankingNumText.RimColor = ProsperityLevelText.RimColor = CosplayNumText.RimColor = Rivals.RimOf(player);
    }

    public void EnterAnimation(float delay)
    {
        // Holds the row at the clip's first frame, or it would stand there finished until its
        // delay is over.
        ItemShowAni.Sample("enter", 0);
        this.After(delay, () => this.PlayClip(ItemShowAni, "enter"));
    }
}
