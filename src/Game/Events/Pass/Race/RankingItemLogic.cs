/*
 * Fills one row of the standings from a player's data, in the list as well as in the two pinned
 * copies of the player's own row. UpdateView sets the look, and the screen then calls
 * PlayItemAnimation, which may chain into Hop and the winner's reward bubble. The parent screen
 * supplies the model and the sprites, so data and parentLogic must be set before Init.
 */
using QTK;

/// <summary>A row of a race.</summary>
public sealed class RankingItemLogic : Component, IListItem<RankingPlayerVO, RankingShowViewLogic>
{
    const int Medals = 3;

    public GameObject Body, BgImage, SelfBgImage, rankingNumOther, upIcon, downIcon, noChangeIcon;
    public List<GameObject> rankingNum = [];
    public Image nameIcon, RewardIcon;
    public Text nameText, scoreText, rankingNumText, rankingNumChangeText;
    public Animation ItemShowAni;

    public RankingPlayerVO data { get; set; }
    public RankingShowViewLogic parentLogic { get; set; }

    /// <summary>
    /// Null when the place has no prize.
    /// </summary>
    List<ItemVO> Rewards => parentLogic.rankingModel.GetRewardList(data.rankNum);

    public void Init() => UpdateView();
    public int GetRankNum() => data.rankNum;

    public void UpdateView()
    {
        int rank = data.rankNum, change = data.GetRankNumChange();
        BgImage.SetActive(!data.isLocal);
        SelfBgImage.SetActive(data.isLocal);
        if (rank <= Medals && !data.isLocal)
            GameObject.Name = "RankingItem_Top_" + rank;
        // Place 2 lights only rankingNum[1]; from place 4 on none is lit and the plain number
        // shows.
        for (int i = 0; i < Medals; i++)
            rankingNum[i].SetActive(rank == i + 1);
        rankingNumOther.SetActive(rank > Medals);
        // A positive change is a climb: from 7 to 4 gives 3, the up icon and the text "3". The
        // first ordering gives 0.
        upIcon.SetActive(change > 0);
        downIcon.SetActive(change < 0);
        noChangeIcon.SetActive(change == 0);
        (rankingNumText.Value, rankingNumChangeText.Value, scoreText.Value) = ($"{rank}", change == 0 ? "" : $"{Math.Abs(change)}", $"{data.totalScore}");
        rankingNumText.RimColor = scoreText.RimColor = Rivals.RimOf(data);
        Rivals.Show(data, parentLogic, nameIcon, nameText);
        RewardIcon.SetSelfActive(Rewards is not null && !parentLogic.rankingModel.IsSettled);
        // Places from 4 down share chest_rank4.
        RewardIcon.Sprite = parentLogic.Load<Sprite>($"chest_rank{Math.Min(rank, Medals + 1)}");
    }

    /// <summary>Slides in. The best chests hop, and the winner's shows what it holds, while it can still be won.</summary>
    public void PlayItemAnimation(bool isRun, float delay)
    {
        bool hops = data.rankNum <= Medals && !isRun && Rewards is not null;
        // Puts the row in the clip's first frame at once, so it doesn't stand in its final place
        // during the delay.
        ItemShowAni.Sample("enter", 0);
        this.After(delay, () => this.PlayClip(ItemShowAni, "enter", hops ? Hop : null));
    }

    public void OnClickRewardIcon() => CosplayRewardViewLogic.Show(parentLogic, new() { pos = RewardIcon.Transform.Position, rewardList = Rewards });

    void Hop() => this.PlayClip(ItemShowAni, "hop", () =>
    {
        // While the player climbs, the rows are not where they will stay.
        if (data.rankNum == 1 && parentLogic.rankingModel.localPlayerVO.GetRankNumChange() < 1 && !GuideManager.Instance.IsPlayGuide())
            parentLogic.PreViewReward(RewardIcon.Transform.Position, Rewards);
    });
}
