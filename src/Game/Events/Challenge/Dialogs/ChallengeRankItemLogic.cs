/*
 * Fills one ranking row from a ChallengeRankVO. Both data and parentLogic must be set before Init,
 * which reads the entry from the one and loads sprites through the other.
 * EnterChallengeAlertViewLogic also uses such a row outside its list, to keep the player's own
 * rank in view.
 */
using System.Globalization;

/// <summary>A row of a level's ranking.</summary>
public sealed class ChallengeRankItemLogic : Component, IListItem<ChallengeRankVO, EnterChallengeAlertViewLogic>
{
    static readonly Color own = new(64 / 255f, 129 / 255f, 189 / 255f, 1), other = new(162 / 255f, 91 / 255f, 65 / 255f, 1);

    public GameObject SelfTrans, OtherTrans;
    public Image RankImage, nameIcon, nameIconBg;
    public Text RankText, nameText, ScoreText;

    public ChallengeRankVO data { get; set; }
    public EnterChallengeAlertViewLogic parentLogic { get; set; }

    public void Init()
    {
        if (data is null)
            return;
        RankImage.SetSelfActive(data.rank < 4);
        RankText.SetSelfActive(data.rank >= 4);
        // Rank 1 and the ranks from 4 up fall to gold; for the latter the image is hidden, so rank
        // 7 shows only its number.
        RankImage.Sprite = parentLogic.Load<Sprite>("ui_challenge_rank_" + data.rank switch { 3 => "copper", 2 => "silver", _ => "gold" });
        string head = Rivals.HeadOf(data.headId);
        (nameIcon.Sprite, nameIconBg.Sprite) = (parentLogic.Load<Sprite>(head), parentLogic.Load<Sprite>(head + "_bg"));
        RankText.Value = data.rank.ToString(CultureInfo.InvariantCulture);
        (nameText.Value, ScoreText.Value) = (data.userName, data.currentScore.ToString(CultureInfo.InvariantCulture));
        bool isOwn = data.userId == ChallengeRankVO.PlayerId;
        SelfTrans.SetActive(isOwn);
        OtherTrans.SetActive(!isOwn);
        RankText.Color = nameText.Color = ScoreText.Color = isOwn ? own : other;
    }
}
