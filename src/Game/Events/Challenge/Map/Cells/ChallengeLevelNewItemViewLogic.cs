/// <summary>A step of the map: its land, five levels, a wooden chest, five more, and a red one at the top.</summary>
public sealed class ChallengeLevelNewItemViewLogic : Component
{
    const int Lands = 5, BeforeWoodChest = 5;
    const float RippleSeconds = 0.02f;

    /// <summary>The land of the step before fades away over that of this one.</summary>
    public Image Land, LastLand;
    public ChallengeNewRewardLogic WoodRewardLogic, RedRewardLogic;
    public List<ChallengeNewIconViewLogic> Icon = [];
    public List<ChallengePathPointLogic> Point = [];

    ChallengeLevelNewViewLogic parentLogic;
    int unlockStep;

    static ChallengeChests Chests => Player.challengeLevelModel.Chests;

    /// <summary>The level that a piece of the path leads to. Those beside a chest share theirs.</summary>
    public static int GetDataIndex(int ind) => ind < BeforeWoodChest ? ind + 1 : Math.Min(ind, 9);

    public void Init(List<GameCsvData> _data, int step, ChallengeLevelNewViewLogic _logic)
    {
        (parentLogic, unlockStep) = (_logic, step);
        ShowLand();
        // The path first: a level that has just opened lays its own pieces.
        for (int i = 0; i < Point.Count; i++)
            Point[i].Init(_data.ElementAtOrDefault(GetDataIndex(i)));
        for (int i = 0; i < Icon.Count; i++)
            Icon[i].Init(_data.ElementAtOrDefault(i), _logic);
        ShowChests();
    }

    public void ShowChests()
    {
        var chests = Chests.GetStageRewards(unlockStep);
        Show(WoodRewardLogic, chests.ElementAtOrDefault(0), "ui_challenge_new_wood_box");
        Show(RedRewardLogic, chests.ElementAtOrDefault(1), "ui_challenge_new_red_box");

        void Show(ChallengeNewRewardLogic cell, IChallengeRewardVO chest, string picture)
        {
            cell.SetSelfActive(chest is not null);
            cell.Init(chest, parentLogic);
            bool isOpen = chest is not null && Chests.GetRewardState(chest.id) == ChallengeChests.Claimed;
            cell.RewardIcon.Sprite = parentLogic.Load<Sprite>(isOpen ? picture + "_open" : picture);
        }
    }

    /// <returns>Null when the chest is not on this page.</returns>
    public ChallengeNewRewardLogic CellOf(IChallengeRewardVO chest)
        => WoodRewardLogic.data == chest ? WoodRewardLogic : RedRewardLogic.data == chest ? RedRewardLogic : null;

    /// <summary>Lays the path to a level, a piece a second.</summary>
    public void PlayPointAnim(int levelid, float duration)
    {
        foreach (var point in Point.Where(point => point.data?.level_id == levelid))
            point.PlayOpenAnim(duration++);
    }

    /// <summary>A ripple runs along the path.</summary>
    /// <param name="isturn">From the top down.</param>
    public void PlayRefreshAnim(bool isturn)
    {
        List<ChallengeCellLogic> stops = [.. Icon.Take(BeforeWoodChest), WoodRewardLogic, .. Icon.Skip(BeforeWoodChest)];
        List<ChallengeCellLogic> chain = [.. stops.Zip(Point).SelectMany(static pair => (ChallengeCellLogic[])[pair.First, pair.Second]), RedRewardLogic];
        if (isturn)
            chain.Reverse();
        for (int i = 0; i < chain.Count; i++)
            chain[i].PlayRefreshAnim(i * RippleSeconds);
    }

    void ShowLand()
    {
        var last = Land.Sprite;
        Land.Sprite = parentLogic.Load<Sprite>($"challenge_land_{(unlockStep - 1) % Lands + 1}");
        if (last is null)
            return;
        LastLand.KillTweens();
        (LastLand.Sprite, LastLand.Color) = (last, new(1, 1, 1, 1));
        LastLand.SetSelfActive(true);
        LastLand.FadeTo(0, 0.35).OnComplete(() =>
        {
            LastLand.Sprite = null;
            LastLand.SetSelfActive(false);
        });
    }
}
