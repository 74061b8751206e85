using QTK;

/// <summary>Says that the server needs a newer game. It can't be closed.</summary>
[PrefabPath("LowVersionUpgradeView")]
public sealed class LowVersionUpgradeViewLogic : UpdateDialogLogic
{
    [NotCopied] public LowVersionUpgradeViewData Data;
    [NotCopied] public List<ItemVO> rewardList = [];

    public override void OnEnter()
    {
        Data = DataOrNew<LowVersionUpgradeViewData>();
        ShowRewards(rewardList = VersionReward);
    }

    public override bool OnBackPressed() => true;

    public void OnClickJumpNetShop() => OpenStorePage();
}
