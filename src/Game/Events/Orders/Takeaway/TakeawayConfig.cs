/*
 * Turns the text parameters of a run into typed fields when it is constructed, and falls back to
 * defaults for what is missing. TakeawayModel keeps one instance and builds another when its
 * activity data changes.
 */
using QTK;

/// <summary>The settings of one run.</summary>
sealed class TakeawayConfig
{
    const int UsualOrders = 4;

    internal readonly ActivityDataVO Run;
    internal readonly List<TakeawayModelNpcConfigData> Types = [];
    internal readonly List<int> Thresholds;
    internal readonly List<List<ItemVO>> ChestRewards;
    internal readonly int LevelLimit, Orders, GuidePosition, VideosADay, VideoSeconds, PackId, PizzasForOne, ConversionItem;

    internal TakeawayConfig(TakeawayModel model)
    {
        Run = model.activityDataVo;
        var tips = model.PrizesOf("Reward");
        // Tips go by the row's index, while the type's first number is its place in Types. If row
        // 1 has fewer than four numbers it is skipped, and row 2 becomes type 1 but still takes
        // tips 2.
        foreach (var (index, entry) in Numbers("Details", ',').Index())
            if (tips.Count > 0 && entry is [var kind, var pizzas, var seconds, var weight, ..])
                Types.Add(new(Types.Count, kind, pizzas, seconds, Math.Max(0, weight), tips.ElementAtOrDefault(index) ?? []));
        (Thresholds, ChestRewards) = (model.NumbersOf("BoxConfig"), model.PrizesOf("BoxReward"));
        LevelLimit = Math.Max(1, Number("LevelLimit", 1));
        Orders = Number("Orders", 0) is > 0 and var orders ? orders : UsualOrders;
        (GuidePosition, PackId) = (Number("guide1", 0) - 1, Number("pack2", -1));
        // Without exactly one pair here both fields stay 0, which allows no videos.
        if (Numbers("pack1", ',') is [[var videos, var minutes]])
            (VideosADay, VideoSeconds) = (videos, minutes * 60);
        if (Numbers("Conversion", '|') is [[> 0 and var ratio, > 0 and var item]])
            (PizzasForOne, ConversionItem) = (ratio, item);

        int Number(string name, int otherwise) => model.GetParametersProperty(name).ToInt(otherwise);
        List<int[]> Numbers(string name, char within) => RewardText.Numbers(model.GetParametersProperty(name), ';', within);
    }
}
