/// <summary>Reads what a level of prosperity brings.</summary>
public static class ProsperityRewards
{
    extension(IProsperityVO row)
    {
        /// <summary>Each with its slot as the id and the costume as the number.</summary>
        public IEnumerable<AMoreRewardData> Costumes => row.getSpecialRewardList().Where(static reward => reward.reward_Type == EMoreRewardType.CosPlay);

        public List<ItemVO> getItemRewardsList() => RewardText.Items(row.ItemRewards, '|', ';');

        public List<AMoreRewardData> getSpecialRewardList() =>
        [
            .. RewardText.Numbers(row.SpecialRewards, '|', ';').Where(static entry => entry.Length >= 2).Select(static entry => new AMoreRewardData
            {
                reward_Type = (EMoreRewardType)entry[0], reward_id = entry[1], reward_num = entry.ElementAtOrDefault(2),
            }),
        ];

        /// <summary>Entries of three fields count as costumes, whatever their kind.</summary>
        public List<ItemVO> getSpecialRewardListItemVO() =>
        [
            .. RewardText.Numbers(row.SpecialRewards, '|', ';').Where(static entry => entry.Length == 3)
                .Select(static entry => new ItemRewardVO { itemType = ItemRewardType.Cosplay, id = entry[1], itemValue = entry[2], num = 1 }),
        ];
    }
}
