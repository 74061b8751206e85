/// <summary>Which rewards share a row, and where the cells of rows stand.</summary>
public static class RewardRows
{
    public const float RowHeight = 144;
    const int MostInRow = 5;
    const int MostInMixedRow = 4;
    const float RowWidth = 540;
    const float WidestPitch = 150;

    /// <summary>In a chest: costumes and currencies above, the rest below.</summary>
    public static List<List<ItemVO>> OfChest(List<ItemVO> rewards)
    {
        var upper = rewards.Where(IsTreasure).Take(rewards.Count > MostInRow ? 3 : MostInRow).ToList();
        var rest = rewards.FindAll(reward => !upper.Contains(reward));
        return Rows(upper, rest, MostInRow);
    }

    /// <summary>In a list: costumes and other extras never share a row with plain items when there are both.</summary>
    public static List<List<ItemVO>> OfList(List<ItemVO> plain, List<ItemRewardVO> typed)
    {
        if (plain.Count > 0 && typed.Count > 0)
        {
            var all = typed.Concat(plain).OrderBy(KindOf).ThenBy(reward => reward.id).ToLookup(reward => KindOf(reward) == ItemRewardType.None);
            return Rows([.. all[false]], [.. all[true]], MostInMixedRow);
        }
        List<ItemVO> rewards = [.. typed, .. plain];
        int first = rewards.Count <= MostInRow ? 2 : MostInRow;
        return Rows([.. rewards.Take(first)], [.. rewards.Skip(first)], MostInRow);
    }

    /// <summary>Makes a cell for each reward, row below row from the holder's upper edge, each row centred. They are too small to be seen.</summary>
    public static List<T> Fill<T>(RectTransform holder, List<List<ItemVO>> rows, GameObject template, Action<T, ItemVO> show) where T : Component
    {
        var cells = new List<T>();
        for (int row = 0; row < rows.Count; row++)
            for (int i = 0, count = rows[row].Count; i < count; i++)
            {
                var cell = ComponentUtil.CreateGameObject(template, holder).GetComponent<T>();
                float x = (i - (count - 1) / 2f) * MathF.Min(WidestPitch, RowWidth / count);
                cell.Transform.LocalPosition = new(x, holder.Rect.YMax - (row + 0.5f) * RowHeight, 0);
                cell.Transform.LocalScale = Vector3.Zero;
                show(cell, rows[row][i]);
                cells.Add(cell);
            }
        return cells;
    }

    static List<List<ItemVO>> Rows(List<ItemVO> first, List<ItemVO> then, int most)
        => [.. first.Chunk(most).Concat(then.Chunk(most)).Select(row => row.ToList())];

    static ItemRewardType KindOf(ItemVO reward) => (reward as ItemRewardVO)?.itemType ?? ItemRewardType.None;
    static bool IsTreasure(ItemVO reward) => RewardPicture.IsCostume(reward) || ItemVO.GetItemType(reward.id) == EItemType.Currency;
}
