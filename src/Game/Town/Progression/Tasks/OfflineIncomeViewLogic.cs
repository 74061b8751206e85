using QTK;

/// <summary>What the restaurant has earned while the game was closed. The points are the player's as soon as it opens.</summary>
[PrefabPath("OfflineIncomeView")]
public sealed class OfflineIncomeViewLogic : CountedDialogLogic
{
    const int OfflineSource = 7;

    public Transform AwardIcon;
    public Text AwardTxt;

    [NotCopied] public OfflineIncomeViewData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<OfflineIncomeViewData>();
        AwardTxt.Value = $"x{Data.ProsperityValue}";
        if (Data.ProsperityValue > 0)
            ProsperityLevelManager.Instance.ChangeProsperityNums(Data.ProsperityValue, false, OfflineSource);
        NpcManager.Instance.OffineProsperity = 0;
    }

    public void OnCollectClick()
    {
        if (Data.ProsperityValue > 0)
            ProsperityLevelManager.Instance.FLyProsperityNumsAct(AwardIcon.Position, Data.ProsperityValue);
        CloseViewAin();
    }
}
